using Kelm.Presentation;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Gacha.View;

/// <summary>All cards of a draw, side by side.</summary>
public sealed class GachaResultView : Component
{
    const string KiraOffset = "_Offset";
    const float FadeDuration = 0.5f;
    const float TouchDelay = 1;

    /// <summary>So long after the last touch nobody taps on in his hurry any more. The tickets lie where the buttons were.</summary>
    const float HurrySeconds = 0.5f;

    /// <summary>Whoever comes alone gets the whole wall.</summary>
    const float SingleCardScale = 1.95f;

    /// <summary>How often the shine steps on in a second.</summary>
    const float KiraStepsPerSecond = 30;
    const float KiraStep = 0.01f;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly GachaResultCardListItemView _gachaResultCardListItemView = null!;
    readonly SceneObject _gachaResultCardListItemListView = null!;
    readonly ButtonView _okButton = null!, _retryButton = null!;
    readonly Material _kiraMaterial = null!;
    readonly float _kiraSpeed = 1;
    readonly RichLabel _acquisitionText = null!;
    readonly List<GachaResultCardListItemView> _gachaResultCardListItemViewList = [];
    Tween? _fade;
    bool _isShown;
    float _kira;
    double _lastTouchAt;

    public Observable<Unit> OK => _okButton.OnClick();
    public Observable<Unit> Retry => _retryButton.OnClick();

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        _canvasHolder.UpdateOrder(CanvasSortOrder.GachaResult);
        _canvasGroup.Alpha = 0;
        _canvasGroup.CatchesTouches = false;
        MoveKira(-_kiraSpeed);
        Observable.EveryUpdate().Where(_ => _canvasGroup.Alpha > 0).Subscribe(_ =>
        {
            var next = _kira + _kiraSpeed * KiraStep * KiraStepsPerSecond * Time.Delta;
            MoveKira(next >= _kiraSpeed ? -_kiraSpeed : next);
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public async Task SetGachaResultAsync(GachaResultViewModel viewModel)
    {
        ClearTiles();
        _gachaResultCardListItemView.Object.IsOn = false;
        foreach (var card in viewModel.GachaResultCardList)
        {
            var tile = _gachaResultCardListItemView.Clone(_gachaResultCardListItemListView.Transform);
            tile.Object.IsOn = true;
            await tile.InitializeAsync(new(card));
            _gachaResultCardListItemViewList.Add(tile);
        }
        _gachaResultCardListItemListView.Transform.LocalScale = new(viewModel.GachaResultCardList.Length == 1 ? SingleCardScale : 1);
        _retryButton.Object.IsOn = viewModel.IsDisplayRetryButton();
        _acquisitionText.Text = viewModel.TradeItemNum is > 0 and var number
            ? GachaStrings.ItemAcquisition.Format(number, ItemMaster.Get(viewModel.RequireItemMasterId).Name) + GachaStrings.CardAcquisition
            : GachaStrings.CardAcquisition;
        Object.IsOn = true;
        Show();
    }

    /// <summary>For a moment nothing can be tapped, so that nobody closes unseen what he has won.</summary>
    public void Show()
    {
        _isShown = true;
        _fade?.Kill();
        _fade = new Sequence().Append(_canvasGroup.FadeTo(1, FadeDuration)).Pause(TouchDelay).Call(() => _canvasGroup.CatchesTouches = true).LinkTo(this);
    }

    /// <summary>Whoever taps on in his hurry doesn't make it begin again: it would never be gone.</summary>
    public void Hide()
    {
        if (!_isShown) return;
        _isShown = false;
        _fade?.Kill();
        _fade = new Sequence().Append(_canvasGroup.FadeTo(0, FadeDuration)).Call(ClearTiles).LinkTo(this); // or they would go on blinking, unseen
    }

    protected override void OnUpdate()
    {
        if (Touches.Count > 0) _lastTouchAt = Time.UnscaledNow;
        if (!_isShown && _canvasGroup.Alpha == 0 && Time.UnscaledNow - _lastTouchAt > HurrySeconds) _canvasGroup.CatchesTouches = false;
    }

    protected override void OnDestroyed() => MoveKira(-_kiraSpeed);

    void ClearTiles()
    {
        foreach (var tile in _gachaResultCardListItemViewList) tile.Object.Destroy();
        _gachaResultCardListItemViewList.Clear();
    }

    void MoveKira(float offset)
    {
        _kira = offset;
        _kiraMaterial.SetVector(KiraOffset, new(0, offset, 0, 0));
    }
}
