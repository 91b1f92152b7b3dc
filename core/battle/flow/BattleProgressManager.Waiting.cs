/*
 * Lets the battle hold until characters and side tasks have finished. The waits look again once a
 * frame and end with an exception when the manager's token is cancelled. Frozen characters and
 * extra tasks could hold up the end of a wave, so both have a limit there, after which the stall
 * is logged and the battle goes on.
 */
using Kelm.Core.Property;

namespace Kelm.Scene.Battle.Manager;

partial class BattleProgressManager
{
    /// <summary>Seconds that the end of a wave gives the extra tasks.</summary>
    const float ExtraActionWaitTimeout = 5;
    /// <summary>Frames that a frozen character gets to end what it does.</summary>
    const int FrozenFrames = 60;

    readonly List<Task> _extraTasks = [];

    public void AddExtraTask(Task task)
    {
        task.Forget(); // reports its failure, whoever waits for it
        // A task that is already done needs no place in the list.
        if (!task.IsCompleted) _extraTasks.Add(task);
    }

    /// <summary>Until nobody acts, no result is open and the extra tasks are done.</summary>
    public async Task WaitAllCharaActions()
    {
        // Goes through a copy, because characters can come and go during the waits, and changing a
        // list while it is enumerated throws. Whoever arrives meanwhile isn't waited for here.
        foreach (var chara in provider.GetCharacterModelList().ToArray()) await WaitActionAsync(chara);
        while (_extraTasks.Count > 0)
        {
            var batch = _extraTasks.ToArray();
            // Emptied before the wait, so that tasks added during it form the next batch, with a
            // time limit of their own. A batch that ran out of time isn't waited for again.
            _extraTasks.Clear();
            await WaitExtraTasksAsync(batch);
        }
    }

    /// <summary>Until nobody but the actor acts. Whoever is frozen isn't waited for.</summary>
    public async Task WaitAnotherCharaActions(IBattleCharacterModel actor, CancellationToken token)
    {
        foreach (var chara in provider.GetCharacterModelList().ToArray())
        {
            if (chara == actor || chara.Status.Freeze.Value) continue;
            while (chara.IsActionPlaying())
            {
                // Catches somebody who is frozen in the middle of the wait; the loop still goes on
                // until the action has ended.
                if (chara.Status.Freeze.Value) chara.StopCurrentAction();
                await Wait.NextFrame();
                CancellationToken.ThrowIfCancellationRequested();
                token.ThrowIfCancellationRequested();
            }
        }
    }

    async Task WaitActionAsync(BattleCharacterModelBase chara)
    {
        // Only frozen frames use this up, and thawing doesn't refill it. After 60 of them the next
        // frozen look gives up; a character that isn't frozen has no limit.
        var budget = FrozenFrames;
        while (chara.IsActionPlaying() || chara.IsEvaluating())
        {
            if (chara.Status.Freeze.Value)
            {
                if (chara.IsActionPlaying()) chara.StopCurrentAction();
                if (--budget < 0)
                {
                    await ReportStallAsync(chara);
                    return;
                }
            }
            await Wait.NextFrame();
            CancellationToken.ThrowIfCancellationRequested();
        }
    }

    static Task ReportStallAsync(BattleCharacterModelBase chara)
    {
        Log.Exception(new TimeoutException($"""
            [バトル：停止ログ] Character={chara.DebugInfo}
            IsActionPlaying={chara.IsActionPlaying()}
            IsEvaluating={chara.IsEvaluating()}
            Freeze={chara.Status.Freeze.Value}

            """));
        // In debug mode the caller waits until the message task has ended; otherwise the battle
        // goes on at once.
        return EnvProperties.IsDebugMode ? BattleDebug.ShowErrorAsync("停止検知") : Task.CompletedTask;
    }

    async Task WaitExtraTasksAsync(Task[] tasks)
    {
        var end = Time.Now + ExtraActionWaitTimeout;
        while (!Array.TrueForAll(tasks, static task => task.IsCompleted))
        {
            if (Time.Now >= end)
            {
                // Names the whole batch, finished tasks included. Only the waiting ends; the tasks
                // themselves aren't cancelled.
                foreach (var task in tasks) Log.Error($"{task}");
                Log.Error("BattleTimeout[WaitAllCharaActions]");
                return;
            }
            await Wait.NextFrame();
            CancellationToken.ThrowIfCancellationRequested();
        }
    }
}
