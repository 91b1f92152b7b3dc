/*
 * Builds the view of one pattern: InitializeAsync removes what was there, then creates panels,
 * roads and background from the view model. Grid places become positions by _distancePerIndex, and
 * the content is sized to hold the outermost panels. Clicks on a panel reach the derived class
 * through OnClickPanel, together with the panel's view model. Derived classes also use PanelViews,
 * Content and DefaultContentSize, which are filled by InitializeAsync.
 */
namespace Kelm.AbilityBoard;

/// <summary>Lays out the panels of a pattern on their grid, and the roads between them.</summary>
public abstract class AbilityBoardPatternViewBase : Component
{
    readonly Vector3 _defaultScale = Vector3.One;

    /// <summary>From one place of the grid to the next.</summary>
    readonly Vector2 _distancePerIndex;
    readonly float _halfPanelSize;

    /// <summary>Around the outermost panels.</summary>
    readonly Vector2 _panelPadding;
    readonly BackgroundSettings[] _backgroundSettings = [];
    readonly SceneObject _sacredBackground = null!, _tyrantBackground = null!;
    readonly AbilityBoardPanelViewBase _panelView = null!;
    readonly AbilityBoardRoadView _roadView = null!;
    readonly UiRect _contentViewTransform = null!, _roadSetTransform = null!, _panelSetTransform = null!;
    readonly List<AbilityBoardPanelViewBase> _abilityBoardPanelViewList = [];
    readonly List<AbilityBoardRoadView> _roadViewList = [];

    protected IReadOnlyList<AbilityBoardPanelViewBase> PanelViews => _abilityBoardPanelViewList;
    protected UiRect Content => _contentViewTransform;
    protected Vector3 DefaultScale => _defaultScale;

    /// <summary>The size of the content, unless it is zoomed.</summary>
    protected Vector2 DefaultContentSize { get; private set; }
    protected AbilityBoardPatternViewModel ViewModel { get; private set; } = null!;

    public virtual Task InitializeAsync(AbilityBoardPatternViewModel viewModel)
    {
        ViewModel = viewModel;
        // Panels go first, because the roads read the positions that are set here.
        CreatePanels();
        CreateRoads();
        ShowBackground();
        return Task.CompletedTask;
    }

    /// <summary>After panels were opened, or items have come.</summary>
    public void UpdateSelectable() => ViewModel.UpdateSelectable();

    /// <summary>Shows anew how much is open behind the panel that leads to this pattern.</summary>
    public abstract void UpdateProgress(uint patternArrayIndex);

    /// <summary>
    /// Called whatever the panel's state is; the derived class decides what a click means.
    /// </summary>
    protected abstract void OnClickPanel(AbilityBoardPanelViewModel panel);

    void CreatePanels()
    {
        foreach (var view in _abilityBoardPanelViewList) view.Object.Destroy();
        _abilityBoardPanelViewList.Clear();
        var (min, max) = (new Vector2(ViewModel.PositionMinX, ViewModel.PositionMinY), new Vector2(ViewModel.PositionMaxX, ViewModel.PositionMaxY));
        // The distance may be negative on an axis, so the span is made positive. With x from 0 to
        // 4, a distance of 100, half a panel of 50 and a padding of 20, the width is 400 + 2 * 70
        // = 540.
        DefaultContentSize = Vector2.Abs((max - min) * _distancePerIndex) + 2 * (new Vector2(_halfPanelSize) + _panelPadding);
        Content.SizeDelta = DefaultContentSize;
        // With x from -1 to 3 and a distance of 100, panels lie from -100 to 300; the shift of
        // -100 brings them to -200 to 200. Roads get the same shift, or they would miss their
        // panels.
        _roadSetTransform.AnchoredPosition = _panelSetTransform.AnchoredPosition = -(min + max) / 2 * _distancePerIndex; // lopsided ones too lie in the middle
        foreach (var panel in ViewModel.PanelViewModels)
        {
            // Has to come before view.Initialize, which places the view by it.
            panel.SetLocalPosition(new(panel.PositionX * _distancePerIndex.X, panel.PositionY * _distancePerIndex.Y, 0));
            var view = _panelView.Clone(_panelSetTransform);
            view.Object.IsOn = true;
            view.Initialize(panel);
            // Bound to the panel's own view, so the subscription ends when that view is destroyed,
            // not with the whole pattern.
            view.OnClick.Subscribe(_ => OnClickPanel(panel)).RegisterTo(view.DestroyToken);
            _abilityBoardPanelViewList.Add(view);
        }
        // Undoes the zoom and scroll left from the pattern shown before.
        Content.LocalScale = _defaultScale;
        Content.AnchoredPosition = Vector2.Zero;
    }

    void CreateRoads()
    {
        foreach (var view in _roadViewList) view.Object.Destroy();
        _roadViewList.Clear();
        foreach (var road in ViewModel.RoadViewModels)
        {
            var view = _roadView.Clone(_roadSetTransform);
            view.Object.IsOn = true;
            view.Initialize(road);
            _roadViewList.Add(view);
        }
    }

    void ShowBackground()
    {
        var maker = ViewModel.CardDataModel.King.Maker;
        foreach (var setting in _backgroundSettings) setting.Show(maker);
        _sacredBackground.IsOn = AbilityBoardHelper.IsSelectedRootSacredPanels(ViewModel.PanelType);
        _tyrantBackground.IsOn = AbilityBoardHelper.IsSelectedRootTyrantPanels(ViewModel.PanelType);
    }

    /// <summary>Whoever has made the King gives the board its look.</summary>
    sealed class BackgroundSettings
    {
        readonly Npc _npc;
        readonly SceneObject _backgroundImage = null!;

        /// <summary>
        /// Turns the picture off as well as on, so a change of card leaves no earlier maker's
        /// background behind.
        /// </summary>
        public void Show(Npc maker) => _backgroundImage.IsOn = _npc == maker;
    }
}
