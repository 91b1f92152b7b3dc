/*
 * Keeps four lists of components, for start, update, pose and late update, and calls the members
 * of one list each time its Run method is called. Add and Remove choose the lists by the same
 * conditions, so a component has to leave with the callbacks it came with. The lists are static
 * and take no lock.
 */
namespace Engine;

/// <summary>The active components that want to hear of frames, in the order in which they became active.</summary>
static class Updates
{
    static readonly Listeners s_starts = new(), s_updates = new(), s_poses = new(), s_lateUpdates = new();

    public static void Add(Component component, Component.Callbacks callbacks)
    {
        // Everybody passes through "start" once: updates wait for it.
        if (!component.IsStarted && (callbacks.Start || callbacks.Update || callbacks.LateUpdate)) s_starts.Add(component);
        if (callbacks.Update) s_updates.Add(component);
        if (component is IPosed) s_poses.Add(component);
        if (callbacks.LateUpdate) s_lateUpdates.Add(component);
    }

    public static void Remove(Component component, Component.Callbacks callbacks)
    {
        if (!component.IsStarted && (callbacks.Start || callbacks.Update || callbacks.LateUpdate)) s_starts.Remove(component);
        if (callbacks.Update) s_updates.Remove(component);
        if (component is IPosed) s_poses.Remove(component);
        if (callbacks.LateUpdate) s_lateUpdates.Remove(component);
    }

    public static void RunStarts() => s_starts.Run(static c => c.RunStart(), once: true);
    public static void RunUpdates() => s_updates.Run(static c => c.RunUpdate());
    public static void RunPoses() => s_poses.Run(static c => c.RunPose());
    public static void RunLateUpdates() => s_lateUpdates.Run(static c => c.RunLateUpdate());

    /// <summary>A list that may change while it is walked: newcomers wait for the next frame, leavers are skipped at once.</summary>
    sealed class Listeners
    {
        readonly List<Component?> _list = [];
        readonly Dictionary<Component, int> _places = [];
        int _holes;

        public void Add(Component component)
        {
            // A second Add keeps the first place, so nobody is called twice in one run.
            if (!_places.TryAdd(component, _list.Count)) return;
            _list.Add(component);
        }

        public void Remove(Component component)
        {
            if (!_places.Remove(component, out var place)) return;
            // A hole instead of a shift: the other places stay right, and a walk under way skips
            // nobody.
            _list[place] = null;
            _holes++;
        }

        public void Run(Action<Component> call, bool once = false)
        {
            // Of 30 places 17 holes are enough, of 40 it takes 21.
            if (_holes > 16 && _holes > _list.Count / 2) Close();
            var count = _list.Count;
            for (var i = 0; i < count; i++)
            {
                if (_list[i] is not { } component) continue;
                // Leaves before the call, so that one added again during it gets a new place for
                // the next run.
                if (once) Remove(component);
                call(component);
            }
        }

        void Close()
        {
            _list.RemoveAll(static c => c is null);
            _holes = 0;
            // Those behind a hole have moved down; with old places Remove would empty somebody
            // else's.
            for (var i = 0; i < _list.Count; i++) _places[_list[i]!] = i;
        }
    }
}
