/*
 * Builds the unit editor around one presenter logic and passes on what the player does in its
 * parts as streams. InitializeAsync must run first: it connects pages and unit info, arranges the
 * screen for a stage or for the menu, and gives the pages to the carousel. A new page goes through
 * OnPageChanged, which tells the logic of the unit and starts the Kings' talk; ShowFlavorText and
 * WaitForNextText then keep it going by turns. Picks of cards, equipment and shields are only
 * reported, while a new name is saved here. After an edit, OnUpdateUnit redraws the parts.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Popup.PopupParts;
using Kelm.Popup.TextSetting;
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>The whole editor: what a unit is worth, its Kings as the pages of a carousel, and the way into the battle.</summary>
public sealed class UnitEditPopupSceneView : Component
{
    const float StagePadding = 5, MenuPadding = 35;
    const int MaxNameLength = 10;

    /// <summary>On tall screens: on the boards of the backstage the Kings stand, over a stage's screen they hang in the middle.</summary>
    const float StageAir = 250, MenuAir = 600;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly VerticalLayout _layoutGroup = null!;
    readonly LayoutElement _airAbove = null!;
    readonly SceneObject _unitView = null!;
    readonly UnitEditPopupUnitInfoView _unitInfoView = null!;
    readonly UnitEditPopupCarouselView _carouselView = null!;
    readonly Color _defaultIndicatorColor, _questSelectIndicatorColor;
    readonly Image _indicatorImage = null!;
    readonly SceneObject _background = null!, _blurBackground = null!;
    readonly UnitEditPopupQuestView _fromQuestSelectView = null!;

    readonly Subject<Unit> _onResetUnit = new();
    readonly Subject<EditUnitDataModel> _onRecommend = new();
    readonly Subject<EditUnitFrameDataModel> _onSelectCharacter = new();
    readonly Subject<(EditUnitFrameDataModel Frame, int Index)> _onSelectSubCard = new();
    readonly Subject<(EditUnitFrameDataModel Frame, int Index)> _onSelectEquipment = new();
    readonly Subject<EditUnitFrameDataModel> _onChangeCharaMode = new();
    readonly Subject<EditUnitFrameDataModel> _onOpenCharacterView = new();
    readonly Subject<UserShield> _onSelectShield = new();
    /// <summary>
    /// Two lifetimes: the first lasts until the next InitializeAsync, the second holds only the
    /// timer for the next spoken line and is cleared with each new page.
    /// </summary>
    readonly CompositeDisposable _disposable = [], _flavorDisposable = [];
    UnitEditPopupPresenterLogic _logic = null!;

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;

    /// <summary>The player has said yes to it.</summary>
    public Observable<Unit> OnResetUnit => _onResetUnit;
    public Observable<EditUnitDataModel> OnRecommend => _onRecommend;
    public Observable<EditUnitFrameDataModel> OnSelectCharacter => _onSelectCharacter;
    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnSelectSubCard => _onSelectSubCard;
    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnSelectEquipment => _onSelectEquipment;
    public Observable<EditUnitFrameDataModel> OnChangeCharaMode => _onChangeCharaMode;
    public Observable<EditUnitFrameDataModel> OnOpenCharacterView => _onOpenCharacterView;
    public Observable<UserShield> OnSelectShield => _onSelectShield;
    public Observable<Unit> OnBattleStart => _fromQuestSelectView.OnBattleStart;
    public Observable<Unit> OnMockBattleStart => _fromQuestSelectView.OnMockBattleStart;
    public Observable<Unit> OnLoadUnit => _fromQuestSelectView.OnLoadUnit;
    public Observable<Unit> OnChangeItem => _fromQuestSelectView.OnChangeItem;
    public Observable<Unit> OnGambit => _unitInfoView.OnGambit;
    public Observable<Unit> OnRecoverHp => _fromQuestSelectView.OnRecoverHp;

    public async Task InitializeAsync(UnitEditPopupPresenterLogic logic)
    {
        _logic = logic;
        // Allows a second initialization; the old handlers would otherwise report each tap once
        // more.
        _disposable.Clear();
        _flavorDisposable.Clear();
        foreach (var item in logic.ViewUnitList) Connect(item);

        _carouselView.Initialize();
        // A single page has no neighbour to loop to.
        _carouselView.SetLoop(logic.ViewUnitList.Length > 1);
        // Subscribed before UpdateData below, so that a page selected there already reaches
        // OnPageChanged.
        _carouselView.SelectedData.Changes.Subscribe(OnPageChanged).AddTo(_disposable);

        _unitInfoView.OnRenameUnit.Subscribe(_ => RenameAsync()).AddTo(_disposable);
        _unitInfoView.OnChangeShield.Subscribe(_onSelectShield.OnNext).AddTo(_disposable);
        _unitInfoView.OnResetUnit.Subscribe(_ => ConfirmResetAsync()).AddTo(_disposable);
        _unitInfoView.OnRecommend.Subscribe(_onRecommend.OnNext).AddTo(_disposable);
        _unitInfoView.Initialize(new(logic.CurrentUnitRp, logic.StageInfo, logic.UnitType));

        SwitchActiveView(logic.StageInfo);
        // Only a stage has a screen behind it worth keeping; in the menu the editor's own
        // background is on. The unit is switched on after the capture has arrived.
        if (logic.StageInfo != null) await CaptureScreenBehindAsync();
        _unitView.IsOn = true;
        _carouselView.UpdateData(logic.ViewUnitList, logic.CurrentUnitIndex);
        logic.CurrentUnitRp.Changes.Subscribe(_ => UpdateEventBonusRate()).AddTo(_disposable);
    }

    /// <summary>Shows what has been edited.</summary>
    public void OnUpdateUnit()
    {
        // An edit changes the unit in place, and CurrentUnitRp need not announce that, so
        // carousel, unit info and bonus total are each told here.
        _carouselView.RefreshView();
        _unitInfoView.UpdateViewByDataModel(_logic.CurrentUnit);
        UpdateEventBonusRate();
    }

    public void UpdateEventBonusRate() => _fromQuestSelectView.UpdateEventBonusTotal(_logic);

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _flavorDisposable.Dispose();
    }

    void Connect(UnitEditPopupCarouselItemViewModel item)
    {
        item.OnSelect.Subscribe(_onSelectCharacter.OnNext).AddTo(_disposable);
        item.OnSelectSubCard.Subscribe(_onSelectSubCard.OnNext).AddTo(_disposable);
        item.OnSelectEquipment.Subscribe(_onSelectEquipment.OnNext).AddTo(_disposable);
        item.OnOpenInfo.Subscribe(_onOpenCharacterView.OnNext).AddTo(_disposable);
        item.OnChangeCharaMode.Subscribe(_onChangeCharaMode.OnNext).AddTo(_disposable);
        // The frame only reports the tap; the next view is chosen here, from main card to sub
        // cards to equipment and back. Setting FrameViewType is enough, for the frame listens to
        // it and turns by itself.
        item.OnChangeView.Subscribe(static frame => frame.FrameViewType.Set(frame.FrameViewType.Value switch
        {
            CharaFrameViewType.MainCard => CharaFrameViewType.SubCard,
            CharaFrameViewType.SubCard => CharaFrameViewType.Equipment,
            CharaFrameViewType.Equipment => CharaFrameViewType.MainCard,
            var other => other,
        })).AddTo(_disposable);
    }

    void SwitchActiveView(UnitEditPopupStageInfoViewModel? stageInfo)
    {
        var isForStage = stageInfo != null;
        // Only the top changes; the copy made by "with" keeps the other sides.
        _layoutGroup.Padding = _layoutGroup.Padding with { Top = isForStage ? StagePadding : MenuPadding };
        _airAbove.PreferredHeight = isForStage ? StageAir : MenuAir;
        _indicatorImage.Color = isForStage ? _questSelectIndicatorColor : _defaultIndicatorColor;
        _background.IsOn = !isForStage;
        _blurBackground.IsOn = false;
        _fromQuestSelectView.Object.IsOn = isForStage;
        _canvasHolder.UpdateOrder(isForStage ? CanvasSortOrder.UnitEditFromQuestSelect : CanvasSortOrder.Default);
        // The quest view reads StageInfo as non-null, so without a stage it is switched off and
        // left uninitialized.
        if (isForStage) _fromQuestSelectView.Initialize(_logic);
    }

    /// <summary>It is seen blurred, as it is at this moment.</summary>
    async Task CaptureScreenBehindAsync()
    {
        // The wait begins before the background is switched on, so the signal can't slip by in
        // between. DestroyToken ends the wait if the view goes away first.
        var captured = CapturedTextureBlur.OnCaptured.FirstAsync(DestroyToken);
        _blurBackground.IsOn = true;
        await captured;
    }

    void OnPageChanged(UnitEditPopupCarouselItemViewModel? item)
    {
        if (item == null) return;
        // Must come before ShowFlavorText, which takes its Kings from CurrentUnit.
        _logic.UpdateUnitId(item.DataModel.UnitId);
        // Ends the talk of the page just left: first the timer that would bring its next line,
        // then the bubbles on all pages.
        _flavorDisposable.Clear();
        foreach (var page in _logic.ViewUnitList) page.OnHush.OnNext(Unit.Default);
        ShowFlavorText(isFirst: true);
    }

    /// <summary>The Kings say something; at first rather to each other than alone. Each line is followed by another.</summary>
    void ShowFlavorText(bool isFirst)
    {
        var frames = _logic.CurrentUnit.FrameList.Where(static frame => frame.HasData).ToArray();
        // Picks from the lines that match the Kings present, and reports the end of a line to
        // WaitForNextText.
        UnitKingSerifMaster[] talks = [.. UnitKingSerifMasterHelper.GetMatchList(frames.Select(static frame => frame.KingId))];
        // An id of 0 is an unused place, so {4, 0} is a King alone and {4, 7} a dialogue. If no
        // dialogue matches, all the lines stay in the draw.
        if (isFirst && Array.FindAll(talks, static talk => talk.KingIds.Count(static id => id != 0) > 1) is { Length: > 0 } dialogues) talks = dialogues;
        // With nobody to speak or nothing to say no timer is started, so it stays quiet until the
        // next page change.
        if (frames.Length == 0 || talks.Length == 0) return;
        var chosen = talks[Dice.Next(0, talks.Length)];
        // Place i in KingIds belongs to line i in Serifs. All pages get the line, and each frame
        // checks whether the King is its own.
        for (var i = 0; i < chosen.KingIds.Length; i++)
            if (Array.Find(frames, frame => frame.KingId == chosen.KingIds[i]) is { } speaker)
                foreach (var item in _logic.ViewUnitList) item.OnFlavorText.OnNext((speaker, chosen.Serifs[i], WaitForNextText));
    }

    /// <summary>
    /// Called once by each bubble that has finished, so a dialogue of two calls it twice. Clearing
    /// first leaves only the latest timer, and one new line follows instead of two. A call that
    /// arrives after the view is gone does nothing.
    /// </summary>
    void WaitForNextText()
    {
        if (!this) return;
        _flavorDisposable.Clear();
        Observable.Timer(TimeSpan.FromSeconds(1)).Subscribe(_ => ShowFlavorText(isFirst: false)).AddTo(_flavorDisposable);
    }

    /// <summary>
    /// The popup calls SaveNameAsync with the name entered. It proposes the unit's default name, or
    /// nothing if UnitMaster doesn't know the unit.
    /// </summary>
    Task RenameAsync() => TextSettingPopup.ShowAsync(new(
        _logic.CurrentUnit.UnitName, UnitEditPopupStrings.EditUnitNamePopupTitle, UnitEditPopupStrings.EditUnitNamePopupMessage,
        SaveNameAsync, MaxNameLength, LineType.SingleLine, isAllowEmpty: false, placeholderText: null)
    {
        Proposal = UnitMaster.GetOrDefault(_logic.CurrentUnit.UnitId)?.DefaultName,
    });

    async Task SaveNameAsync(string name)
    {
        var unit = _logic.CurrentUnit;
        var nameBefore = unit.UnitName;
        // The name goes into the unit first because SaveAsync takes no name of its own. If saving
        // fails, the old one is put back and the exception passed on, so the unit doesn't keep a
        // name that wasn't saved and the caller learns of it.
        unit.SetUnitName(name);
        try { await _logic.SaveAsync(); }
        catch
        {
            unit.SetUnitName(nameBefore);
            throw;
        }
        // Reached only after a successful save, so the screen never shows a refused name.
        _unitInfoView.UpdateName(name);
        // Not awaited, so the rename is finished without waiting for the notice.
        CommonPopup.ShowNoticeAsync(UnitEditPopupStrings.NoticeUnitNameChanged).Forget();
    }

    async Task ConfirmResetAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(UnitEditPopupStrings.ClearUnitConfirmTitle, UnitEditPopupStrings.ClearUnitConfirmMessage))
            _onResetUnit.OnNext(Unit.Default);
    }
}
