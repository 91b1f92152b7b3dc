/*
 * Loads an end roll by its number, fills it and plays it. ADVEndRollManager clones the prefab,
 * keeps it off and awaits InitializeEndrollAsync, which copies one picture per EndrollMaster row
 * and builds the credit list from CreditMaster; PlayAsync comes after that and switches the view
 * on. Pictures and credits run side by side, and the logo follows when both are done. Music is
 * only asked for, through OnRaisePlayBGM, after a delay of its own. At the end the view is
 * switched off, not destroyed.
 */
using Kelm.Popup.Credit;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Creates the end rolls, and the button that skips them.</summary>
public sealed class ADVEndRollManager : Component, IADVObject
{
    const string EndRollPrefabPathFormat = "ADV/EndRoll/end_roll_{0}";

    readonly Transform _viewParent = null!;

    /// <summary>Filled, and not yet seen.</summary>
    public async Task<ADVEndRollView> CreateAsync(uint endRollId)
    {
        var path = string.Format(EndRollPrefabPathFormat, endRollId);
        // Number 3 looks for ADV/EndRoll/end_roll_3; a null from the loader becomes an exception
        // with that path before anything is cloned.
        var template = await ADVAssetLoader.LoadAsync<ADVEndRollView>(path) ?? throw new FileNotFoundException("There is no such end roll.", path);
        var view = template.Clone(_viewParent);
        view.Object.IsOn = false;
        await view.InitializeEndrollAsync(endRollId);
        return view;
    }

    public async Task<ADVOverlaySkipView> CreateSkipButtonAsync()
    {
        var overlay = await ADVOverlaySkipView.CreateAsync(_viewParent);
        // Last among the children of the parent, and so in front of an end roll already hanging
        // there.
        overlay.Transform.SiblingIndex = int.MaxValue;
        return overlay;
    }
}

/// <summary>The end of a part: pictures one after another, the names of all who made the game, and the logo.</summary>
public sealed class ADVEndRollView : Component
{
    const string CategoryFormat = "〜{0}〜";
    const int LogoDuration = 1000;

    readonly SceneObject _endrollImage = null!;
    readonly SceneObject _creditCategory = null!;
    readonly CreditListView _creditListView = null!;
    readonly Image _logo = null!;
    readonly bool _isShowSkipButton;

    /// <summary>One track, or several joined by '&amp;'.</summary>
    readonly string _bgmNames = "";
    readonly float _bgmFadeTime = -1;

    /// <summary>Seconds in which the credits go by. The pictures share them.</summary>
    readonly float _endrollPlayingTime;
    readonly float _endrollImageFadeInDuration, _endrollImageFadeOutDuration, _endrollLogoFadeInDuration, _endrollLogoFadeOutDuration;

    /// <summary>Milliseconds.</summary>
    readonly int _delayBeforeImageAnimationStart, _delayBeforeTextAnimationStart, _delayBeforeLogoAnimationStart, _delayBeforeBGMStart;

    /// <summary>Milliseconds that each picture stays longer.</summary>
    readonly float _endrollImageShowDurationOffset;

    readonly Subject<(string Names, float FadeTime)> _onRaisePlayBGM = new();
    readonly List<Image> _endrollImageList = [];

    public Observable<(string Names, float FadeTime)> OnRaisePlayBGM => _onRaisePlayBGM;
    public bool IsShowSkipButton => _isShowSkipButton;

    public async Task InitializeEndrollAsync(uint endRollId)
    {
        _endrollImage.IsOn = false;
        var template = _endrollImage.GetComponentBelow<Image>(inactiveToo: true)!;
        foreach (var row in EndrollMaster.Table.FindByEndrollId(endRollId).OrderBy(static row => row.Priority))
        {
            // The sprite goes into the template first, so each copy takes its own along; loading
            // one after another keeps the list in order of Priority.
            template.Sprite = await ADVAssetLoader.LoadAsync<Sprite>(row.EndrollResourcePath);
            _endrollImageList.Add(_endrollImage.Clone(_endrollImage.Transform.Parent).GetComponentBelow<Image>(inactiveToo: true)!);
        }

        _creditListView.Object.IsOn = false;
        _creditListView.Initialize();
        _creditListView.Object.IsOn = true;
        var title = _creditCategory.GetComponentBelow<RichLabel>(inactiveToo: true)!;
        // Categories come in the order in which the table first names them, for GroupBy keeps it;
        // Priority only sorts the names within one.
        foreach (var category in CreditMaster.Table.All.GroupBy(static credit => credit.CreditCategory))
        {
            title.Text = string.Format(CategoryFormat, category.Key);
            _creditCategory.Clone(_creditListView.Transform).IsOn = true;
            _creditListView.UpdateData(
                [.. category.Where(credit => credit.PartNumbers.Contains(endRollId) && credit.CreditUsedScene != CreditUsedScene.CreditOnly)
                .OrderBy(static credit => credit.Priority)], true);
        }
    }

    /// <param name="skip">Ends it at once.</param>
    public async Task PlayAsync(TaskCompletionSource? skip)
    {
        Object.IsOn = true;
        // PlayCreditsAsync reads positions from the list before its first wait, so the layout must
        // be done by now.
        Layout.Now(_creditListView.Rect);
        // PlayAllAsync gets no token: skip ends only this wait, and the steps still running check
        // for themselves whether view, picture, list and logo exist.
        if (skip == null) await PlayAllAsync();
        else await Wait.First(PlayAllAsync(), skip.Task);
        Object.IsOn = false;
    }

    protected override void OnDestroyed() => _onRaisePlayBGM.Dispose();

    async Task PlayAllAsync()
    {
        PlayMusicAsync().Forget();
        await Wait.All(PlayImagesAsync(), PlayCreditsAsync());
        await PlayLogoAsync();
    }

    async Task PlayMusicAsync()
    {
        await Wait.Delay(_delayBeforeBGMStart);
        // OnDestroyed disposes the subject, and the view may go during the delay.
        if (this != null) _onRaisePlayBGM.OnNext((_bgmNames, _bgmFadeTime));
    }

    async Task PlayImagesAsync()
    {
        // Each picture gets an equal share of the time, less its fades, both cut to whole seconds:
        // 60 s for 7 pictures is 8, fades of 0.5 and 0.5 take 1, leaving 7000 ms, and an offset of
        // 200 makes 7200. A sum below zero becomes 0, and without pictures nothing is divided.
        var hold = _endrollImageList.Count == 0 ? 0
            : Math.Max(0, ((int)(_endrollPlayingTime / _endrollImageList.Count) - (int)(_endrollImageFadeInDuration + _endrollImageFadeOutDuration)) * 1000
                + (int)_endrollImageShowDurationOffset);
        await Wait.Delay(_delayBeforeImageAnimationStart);
        foreach (var image in _endrollImageList)
        {
            if (!image) return;
            image.Object.IsOn = true;
            await image.FadeTo(1, _endrollImageFadeInDuration);
            await Wait.Delay(hold);
            await image.FadeTo(0, _endrollImageFadeOutDuration);
            if (image) image.Object.IsOn = false;
        }
    }

    async Task PlayCreditsAsync()
    {
        var list = _creditListView.Rect;
        // The list rises by its own offset plus that of its last entry: 400 and 3000 make 3400. If
        // the last position is 0, it stays where it is.
        var distance = MathF.Abs(_creditListView.LastAnchoredPosY) + MathF.Abs(list.AnchoredPosition.Y);
        await Wait.Delay(_delayBeforeTextAnimationStart);
        if (_creditListView && _creditListView.LastAnchoredPosY != 0)
            await list.LocalMoveTo(list.LocalPosition + new Vector3(0, distance, 0), _endrollPlayingTime).With(Ease.Linear);
    }

    async Task PlayLogoAsync()
    {
        await Wait.Delay(_delayBeforeLogoAnimationStart);
        if (!_logo) return;
        await _logo.FadeTo(1, _endrollLogoFadeInDuration);
        await Wait.Delay(LogoDuration);
        if (_logo) await _logo.FadeTo(0, _endrollLogoFadeOutDuration);
    }
}
