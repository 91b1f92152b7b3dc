using Kelm.Core.Sound;

namespace Kelm.Presentation;

/// <summary>What a screen is opened with.</summary>
public interface IPresenterLoadModel;

/// <summary>The way back leads over screens that were opened with such a model.</summary>
public interface IPresenterLoadModelStackable : IPresenterLoadModel;

public sealed class EmptyPresenterLoadModel : IPresenterLoadModel;

public sealed class EmptyPresenterLoadModelStackable : IPresenterLoadModelStackable;

/// <summary>The screen has music of its own. None leaves the present one playing.</summary>
public interface IPresenterLoadModelWithBGM : IPresenterLoadModel
{
    string? GetBgmResourceName();
}

public sealed class StackablePresenterLoadModelWithTrainingBGM : IPresenterLoadModelWithBGM, IPresenterLoadModelStackable
{
    public string GetBgmResourceName() => BgmNames.Training;
}
