/*
 * Keeps the way back as a stack of screens, each with the model it was opened with. PushStackInfo
 * adds a screen or renews the top one, and LoadBackAsync takes screens off and opens the one
 * before.
 */
using Kelm.Core.Reboot;

namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    static readonly Stack<(Properties Properties, IPresenterLoadModelStackable Model)> _stack = [];

    /// <summary>Opens the screen before this one, with what it was opened with.</summary>
    public static Task LoadBackAsync()
    {
        // Copied before anything is popped, so that LoadAsync receives the whole way as it was.
        var way = _stack.ToArray();
        // The present screen is on the stack only if its model was stackable. With A and B
        // stacked, going back from B opens A, but from an unstacked C it opens B.
        if (_stack.Count > 0 && _stack.Peek().Properties == _current.Properties) _stack.Pop();
        if (!_stack.TryPop(out var before))
        {
            Debug.LogError("戻り先のシーンがスタック上に存在しない");
            throw RebootApplicationHandler.Reboot();
        }
        return LoadAsync(before.Properties, before.Model, [.. way]);
    }

    /// <summary>The way back will open this screen with another model.</summary>
    public static void OverrideSceneModel<T>(IPresenterLoadModelStackable model) where T : IScenePresenter =>
        PushStackInfo(GetProperties<T>(), model);

    public static void ClearSceneStackToExceptLast()
    {
        if (!_stack.TryPop(out var last)) return;
        _stack.Clear();
        _stack.Push(last);
    }

    static void PushStackInfo(Properties properties, IPresenterLoadModel model)
    {
        if (model is not IPresenterLoadModelStackable stackable) return;
        // A screen opened twice in a row keeps one entry, with the newer model.
        if (_stack.TryPeek(out var top) && top.Properties == properties) _stack.Pop();
        _stack.Push((properties, stackable));
    }
}
