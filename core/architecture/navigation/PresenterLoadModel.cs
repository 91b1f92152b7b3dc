namespace Kelm.Presentation;

/// <summary>What a screen is opened with.</summary>
public interface IPresenterLoadModel;

/// <summary>The way back leads over screens that were opened with such a model.</summary>
public interface IPresenterLoadModelStackable : IPresenterLoadModel;

public sealed class EmptyPresenterLoadModel : IPresenterLoadModel;

public sealed class EmptyPresenterLoadModelStackable : IPresenterLoadModelStackable;
