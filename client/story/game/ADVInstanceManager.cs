using Vintrel.ADV;
using Vintrel.Input;

namespace Kelm.ADV;

/// <summary>Knows the one story that can play at a time.</summary>
public static class ADVInstanceManager
{
    static ADVPresenter? _advInstance;
    static bool _isCreating;

    public static ADVPresenter? Current => _advInstance.OrNull();

    /// <summary>No story plays or begins.</summary>
    public static bool IsReady => !_isCreating && !_advInstance;

    public static Task WaitForReady() => Wait.Until(static () => IsReady);

    /// <summary>None while another story plays.</summary>
    public static async Task<ADVPresenter?> CreateInstanceAsync(IADVPresentationModel model, Transform root)
    {
        if (!IsReady)
        {
            ADVDebugLog.LogError("既にADVが起動中です。");
            return null;
        }
        using var block = InputBlockController.BlockWithUsing();
        _isCreating = true;
        try
        {
            var template = await Resources.LoadAsync<ADVPresenter>(ADVResourcePath.ADVPrefabPath)
                ?? throw new FileNotFoundException("There is no template for stories.", ADVResourcePath.ADVPrefabPath);
            _advInstance = template.Clone(root);
            _advInstance.OnCreateInstance(model);
            return _advInstance;
        }
        finally { _isCreating = false; }
    }

    /// <summary>Ends the story that plays, or is about to, and waits until it is gone.</summary>
    public static async Task ExitCurrentAsync()
    {
        await Wait.While(static () => _isCreating);
        if (Current is not { } story) return;
        story.Exit();
        await Wait.While(() => story);
    }
}
