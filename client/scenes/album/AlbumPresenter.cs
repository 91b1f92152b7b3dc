using Kelm.Presentation;

namespace Kelm.Scene.Album;

/// <summary>Stories to be seen again.</summary>
public abstract class AlbumPresenter : ScenePresenterBase;
