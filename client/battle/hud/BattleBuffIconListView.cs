/*
 * Shows the visible states of a character as icons and turns pages when they exceed the limit.
 * UpdateBuffList rebuilds the ordered list from the model, reusing icons by their group key, and
 * CheckStartAnimation then starts the paging or refreshes it. Once started, paging stays
 * subscribed until the next Initialize or the end of the view, even if the icons fit on one page
 * again.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The visible states of one character. When they are too many, all lists on the screen turn their pages together.</summary>
public sealed class BattleBuffIconListView : Component
{
    public const int DefaultMaxDisplayNum = 8;

    static readonly TimeSpan SwitchDuration = TimeSpan.FromSeconds(3);
    static Observable<Unit>? _staticInterval;

    readonly BattleBuffIconView _baseIconView = null!;

    /// <summary>Each group of states keeps its icon and its place.</summary>
    readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// An icon whose state has ended stays here, switched off, and is used again if its key
    /// returns.
    /// </summary>
    [Live] readonly Dictionary<int, BattleBuffIconView> _viewMap = [];
    /// <summary>
    /// Filled and emptied within UpdateBuffList; it holds nothing between calls.
    /// </summary>
    [Live] readonly Dictionary<int, BattleCharacterStatusModel.StateModel> _cacheDict = [];
    [Live] readonly List<BattleBuffIconView> _currentViewList = [];
    int _currentViewIndex = -1, _nextViewIndex = -1, _maxDisplayNum;

    /// <summary>Shows one character, in place of the one before.</summary>
    public void Initialize(BattleCharacterStatusModel statusModel, int maxDisplayNum)
    {
        // Ends the updates of the former character and the paging, both of which would otherwise
        // go on beside the new ones.
        _disposable.Clear();
        (_currentViewIndex, _nextViewIndex, _maxDisplayNum) = (-1, -1, maxDisplayNum);
        foreach (var view in _viewMap.Values) view.Object.Destroy();
        _viewMap.Clear();
        UpdateBuffList(statusModel);
        // Several changes in quick succession lead to one rebuild.
        statusModel.OnUpdateState.DebounceFrame(1).Subscribe(_ => UpdateBuffList(statusModel)).AddTo(_disposable);
    }

    protected override void OnCreated() => _baseIconView.Object.IsOn = false;
    protected override void OnDestroyed() => _disposable.Dispose();

    void UpdateBuffList(BattleCharacterStatusModel status)
    {
        _cacheDict.Clear();
        foreach (var state in status.GetActiveStateList())
            if (state.IsVisible) _cacheDict.TryAdd(ToDisplayGroupKey(state), state);
        foreach (var (key, view) in _viewMap)
            if (!_cacheDict.ContainsKey(key)) view.UpdateView(0);
        _currentViewList.Clear();
        foreach (var (key, state) in _cacheDict)
        {
            if (!_viewMap.TryGetValue(key, out var view))
            {
                _viewMap[key] = view = _baseIconView.Clone(_baseIconView.Transform.Parent);
                view.Initialize(state.StateMaster);
            }
            view.UpdateView(ToDisplayCount(status, state));
            _currentViewList.Add(view);
        }
        _cacheDict.Clear();
        CheckStartAnimation();
    }

    /// <summary>All grants of a state that stacks are one icon, of others each has its own.</summary>
    static int ToDisplayGroupKey(BattleCharacterStatusModel.StateModel state) => state.StateMaster.MaxStacks != 0 ? -(int)state.StateMaster.Id : state.GrantId;

    static int ToDisplayCount(BattleCharacterStatusModel status, BattleCharacterStatusModel.StateModel state) =>
        state.StateMaster.MaxStacks != 0 ? status.GetActiveStateCount(state.StateMaster) : state.RestCount;

    void CheckStartAnimation()
    {
        if (_nextViewIndex >= 0)
        {
            // UpdateView has just switched on the icons of all pages, so the current page must be
            // applied again even though its index is the same.
            UpdateActiveList(forceUpdate: true);
            return;
        }
        if (_currentViewList.Count <= _maxDisplayNum) return;
        _nextViewIndex = 0;
        UpdateActiveList(forceUpdate: false);
        // Share runs one timer for all listeners, so a list that joins late may turn its first
        // page in less than the full duration.
        _staticInterval ??= Observable.Interval(SwitchDuration).Share();
        _staticInterval.Subscribe(_ =>
        {
            _nextViewIndex++;
            UpdateActiveList(forceUpdate: false);
        }).AddTo(_disposable);
    }

    void UpdateActiveList(bool forceUpdate)
    {
        // With 8 to a page, 8 icons make 1 page and 9 make 2. No icons still make 1, so the modulo
        // below never divides by zero.
        var pages = (_currentViewList.Count - 1) / _maxDisplayNum + 1;
        _nextViewIndex %= pages;
        if (_currentViewIndex == _nextViewIndex && !forceUpdate) return;
        _currentViewIndex = _nextViewIndex;
        for (var i = 0; i < _currentViewList.Count; i++) _currentViewList[i].Object.IsOn = _currentViewIndex == i / _maxDisplayNum;
    }
}
