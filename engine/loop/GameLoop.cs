namespace Engine;

/// <summary>
/// The frame. Everything of the game runs on the thread that called <see cref="Start"/>, inside <see cref="Step"/>,
/// with or without a window.
/// </summary>
public static class GameLoop
{
    static LoopContext? s_context;

    /// <summary>The window was minimised (true) or restored (false).</summary>
    public static readonly Subject<bool> Paused = new();

    /// <summary>The program is about to end.</summary>
    public static readonly Subject<Unit> Quitting = new();

    /// <summary>Makes the present thread the main thread. Call it again to begin anew with empty scenes and clocks at 0.</summary>
    public static void Start()
    {
        Scenes.Reset();
        Wait.Reset();
        Tween.Reset();
        Layout.Reset();
        Touches.Reset();
        Keys.Reset();
        Frames.Reset();
        Forgotten.Reset();
        Time.Reset();
        StartHookAttribute.Reset();
        SynchronizationContext.SetSynchronizationContext(s_context = new LoopContext());
    }

    /// <summary>One frame that took this many seconds.</summary>
    public static void Step(float seconds)
    {
        var context = s_context ?? throw new InvalidOperationException("Call GameLoop.Start first.");
        SynchronizationContext.SetSynchronizationContext(context);
        Window.HearEvents(); // other whole frames may pass in it
        Time.Advance(seconds);
        Sound.Advance(seconds);

        Keys.Run(); // first: an input method takes its time, and what was typed before a tap comes along with it
        Touches.Run();
        context.Run();
        Updates.RunStarts();

        Frames.RunUpdate();
        Updates.RunUpdates();
        context.Run();
        Wait.Update.Run();
        context.Run();
        Tween.RunAll();
        context.Run();
        Updates.RunPoses();
        Animated.Tell();
        context.Run();

        Frames.RunLateUpdate();
        Updates.RunLateUpdates();
        Wait.AfterLate.Run();
        context.Run();

        Layout.Run();
        Screen.Show();
        Wait.End.Run();
        context.Run();
    }

    /// <summary>Between two frames: until all is done that is worked on beside them. Whoever waits for it goes on in the next frame, on any machine.</summary>
    internal static void AwaitWork()
    {
        while (s_context?.Waiting < Wait.Working) Thread.Sleep(1);
    }

    /// <summary>Frames until the task has ended; its failure is passed on. Between them others work that it waits for, however busy the machine is.</summary>
    public static void Run(Task task, float frame = 1 / 60f, int atMost = 100_000)
    {
        for (; !task.IsCompleted && atMost > 0; atMost--, Thread.Yield()) Step(frame);
        if (!task.IsCompleted) throw new TimeoutException("The task has not ended in time.");
        task.GetAwaiter().GetResult();
    }
}
