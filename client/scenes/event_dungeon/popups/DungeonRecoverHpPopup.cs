/*
 * Lets the player trade the good mood of Kings for HP before anything is carried out. The view
 * model keeps a single list of King ids, one entry for each step given, and derives the HP, the
 * percentage and each King's count from it. Taps on a character's plus and minus buttons change
 * that list, and the subscriptions made in InitializeAsync bring texts, gauge, icons and buttons
 * up to date. Nothing is spent here: the popup only answers with the list on execute, or with
 * null, and the caller acts on it.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Extensions;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.TensionIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;
using Kelm.Utility.Calculate;

namespace Kelm.Popup.DungeonRecoverHpPopup;

[MasterStringHolder]
public static class DungeonRecoverHpPopupStrings
{
    public static readonly MasterString PopupTitle = "HP回復";
    public static readonly MasterString RecoverPercent = "{0}%";
    /// <summary>
    /// The colour marks HP that includes chosen steps; HpCurrent writes the same number plainly.
    /// Both group the digits and keep a zero: 12345 becomes 12,345 and 0 stays 0.
    /// </summary>
    public static readonly MasterString HpRecovered = "<color=#2fc162>{0:#,##0}";
    public static readonly MasterString HpCurrent = "{0:#,##0}";
}

/// <summary>The good spirits that the player gives up, step by step, and the HP that they bring.</summary>
public sealed class DungeonRecoverHpPopupViewModel(EditUnitDataModel unit) : IDisposable
{
    const int PpmPerPercent = 10_000;
    /// <summary>
    /// The only state that changes. Each change sets a new array instead of altering the old one,
    /// and everything shown is computed from it.
    /// </summary>
    readonly ReactiveValue<uint[]> _useKingIds = new([]);

    public EditUnitDataModel EditUnitDataModel => unit;
    /// <summary>
    /// Frames without a main card give null, which OfType drops, so the array can be shorter than
    /// the frame list or empty.
    /// </summary>
    public CardMaster[] MainCardMasters { get; } = [.. unit.FrameList.Select(static frame => frame.MainCardMaster).OfType<CardMaster>()];

    /// <summary>A King stands here once for each step, in the order of the taps.</summary>
    public uint[] UseKingIds => [.. _useKingIds.Value];

    public static int RecoverPercentPerTension => CommonValueType.DungeonRecoverHpPerTension.GetInt();

    public Observable<uint> RestHp => OnChangeOrInit().Select(CalcCurrentHp);

    /// <summary>What the steps are worth, even if less is missing.</summary>
    public Observable<int> RecoverPercent => OnChangeOrInit().Select(static count => count * RecoverPercentPerTension);

    public bool IsSelectAny() => _useKingIds.Value.Length > 0;
    /// <summary>
    /// Also true before any step when the party starts with full HP, in which case no step can be
    /// added.
    /// </summary>
    public bool IsMax() => CalcCurrentPpm(_useKingIds.Value.Length) >= MathUtility.PpmMax;

    /// <summary>Told at every change, also of another King's steps: they can make the HP full.</summary>
    public Observable<uint> GetUseCountAsObservable(KingMaster king) => _useKingIds.Select(_ => GetUseCount(king));

    public bool AddUseCount(KingMaster king)
    {
        // Refuses a step once the HP is full or the King's remaining mood is down to Normal. A
        // King two above Normal can thus give two steps, and one at or below Normal gives none. An
        // int minus a uint is computed as long in C#, so the difference cannot wrap around.
        if (IsMax() || (int)unit.GetInitTension(king) - GetUseCount(king) <= (int)Tension.Normal) return false;
        _useKingIds.Set([.. _useKingIds.Value, king.Id]);
        return true;
    }

    public bool DecUseCount(KingMaster king)
    {
        // Takes away the King's earliest step and leaves the order of the others alone: without
        // King 2, the list 2, 6, 2 becomes 6, 2. A King who has given nothing leaves the list as
        // it is.
        var first = Array.IndexOf(_useKingIds.Value, king.Id);
        if (first < 0) return false;
        _useKingIds.Set([.. _useKingIds.Value[..first], .. _useKingIds.Value[(first + 1)..]]);
        return true;
    }

    public void Reset() => _useKingIds.Set([]);
    public void Dispose() => _useKingIds.Dispose();

    uint GetUseCount(KingMaster king) => (uint)_useKingIds.Value.Count(id => id == king.Id);
    /// <summary>
    /// The popup has no other code that fills its HP texts and button states at the start, so it
    /// counts on getting the present value on subscription and not only later changes.
    /// </summary>
    Observable<int> OnChangeOrInit() => _useKingIds.Select(static ids => ids.Length);

    /// <summary>
    /// Adds the steps to the HP share at the start and stops at the maximum. With 10% for a step
    /// and 450,000 ppm at the start, two steps give 20 * 10,000 + 450,000 = 650,000 ppm.
    /// </summary>
    long CalcCurrentPpm(int count) =>
        Math.Min((long)(count * RecoverPercentPerTension) * PpmPerPercent + unit.GetInitHpPpm(), MathUtility.PpmMax);

    /// <summary>
    /// Multiplies as long before dividing, to keep precision and room, and drops the fraction:
    /// 650,000 ppm of 1,001 HP are 650.
    /// </summary>
    uint CalcCurrentHp(int count) => (uint)(CalcCurrentPpm(count) * unit.FrameListTotalHpValue / MathUtility.PpmMax);
}

/// <summary>A rest in the prop room: Kings in high spirits cheer the guardian up, and calm down. Answers who does, once for each step.</summary>
public sealed class DungeonRecoverHpPopup : DefaultPopupContentBase<DungeonRecoverHpPopup, EditUnitDataModel, uint[]?>
{
    public const int YesTaskId = 1;
    const float GaugeDuration = 0.1f;

    readonly DungeonRecoverHpCharacterView _characterViewBase = null!;
    readonly SceneObject _noCharacterObject = null!, _recoveryView = null!;
    readonly RichLabel _restHpText = null!, _maxHpText = null!, _recoverPercentView = null!;
    readonly GaugeViewBase _hpGauge = null!;
    readonly UserImageView _userImageView = null!;
    DungeonRecoverHpPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(EditUnitDataModel unit)
    {
        PopupFrame.SetTitle(DungeonRecoverHpPopupStrings.PopupTitle);
        _viewModel = new(unit);
        // Ties the view model's life to the popup's. It must exist before ShowHp and AddCharacter,
        // which subscribe to it.
        _viewModel.RegisterTo(DestroyToken);
        ShowHp(unit.FrameListTotalHpValue);
        _userImageView.UpdateView(UserDataUseCaseFactory.Create().Get().UserGender.Value);
        foreach (var card in _viewModel.MainCardMasters) AddCharacter(card);
        // The base only serves as a template, so it goes once each card has its clone; destroying
        // it earlier would leave nothing to copy.
        _characterViewBase.Object.Destroy();
        _noCharacterObject.IsOn = _viewModel.MainCardMasters.Length == 0;

        await AddButtonAsync(PopupButtonData.Cancel);
        var reset = (await AddButtonAsync(PopupButtonData.Reset, ButtonTaskIdOverride)).ButtonView;
        var execute = (await AddButtonAsync(PopupButtonData.Execute, YesTaskId)).ButtonView;
        reset.OnClick(PopupButtonData.Reset.SE).Subscribe(_ => _viewModel.Reset()).RegisterTo(DestroyToken);
        // With no step chosen there is nothing to reset or carry out, so both buttons are off
        // until the first one.
        _viewModel.RecoverPercent.Subscribe(percent => reset.Interactable = execute.Interactable = percent != 0).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Any way of closing other than execute answers null, which tells the caller that nothing was
    /// chosen.
    /// </summary>
    public override Task<uint[]?> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId == YesTaskId ? _viewModel.UseKingIds : null);

    void ShowHp(uint maxHp)
    {
        _hpGauge.Initialize(maxHp);
        _maxHpText.SetTextWithComma(maxHp);
        _viewModel.RestHp.Subscribe(hp =>
        {
            _restHpText.Text = (_viewModel.IsSelectAny() ? DungeonRecoverHpPopupStrings.HpRecovered : DungeonRecoverHpPopupStrings.HpCurrent).Format(hp);
            _hpGauge.SetValue(hp, GaugeDuration);
        }).RegisterTo(DestroyToken);
        _viewModel.RecoverPercent.Subscribe(percent =>
        {
            _recoverPercentView.Text = DungeonRecoverHpPopupStrings.RecoverPercent.Format(percent);
            _recoveryView.IsOn = percent != 0;
        }).RegisterTo(DestroyToken);
    }

    void AddCharacter(CardMaster card)
    {
        var king = card.King;
        var view = _characterViewBase.Clone(_characterViewBase.Transform.Parent);
        view.UpdateImage(card);
        // The count is taken off the mood at the start to show what is left. AddUseCount stops at
        // Normal, so this uint subtraction does not fall below zero. IsMax is read anew each time,
        // since another King's step can fill the HP.
        _viewModel.GetUseCountAsObservable(king)
            .Subscribe(count => view.UpdateView((Tension)((uint)_viewModel.EditUnitDataModel.GetInitTension(king) - count), count, _viewModel.IsMax()))
            .RegisterTo(DestroyToken);
        view.OnClickPlus.Subscribe(_ => _viewModel.AddUseCount(king)).RegisterTo(DestroyToken);
        view.OnClickMinus.Subscribe(_ => _viewModel.DecUseCount(king)).RegisterTo(DestroyToken);
    }
}

/// <summary>A King, his mood, and how many steps of it he gives.</summary>
public sealed class DungeonRecoverHpCharacterView : Component
{
    readonly CardImageView _cardImageView = null!;
    readonly TensionIconView _tensionIconView = null!;
    readonly RichLabel _countView = null!;
    readonly ButtonView _plusButtonView = null!, _minusButtonView = null!;

    public Observable<Unit> OnClickPlus => _plusButtonView.OnClick();
    public Observable<Unit> OnClickMinus => _minusButtonView.OnClick();

    public void UpdateImage(CardMaster card) => _cardImageView.UpdateView(card, CardImageMode.Default);

    public void UpdateView(Tension tension, uint decValue, bool isMax)
    {
        _tensionIconView.UpdateView(tension, withAnimation: true, isInit: false);
        // The same limits as in AddUseCount, applied to the mood that is left, so the button goes
        // dark when a further tap would be refused.
        _plusButtonView.Interactable = tension > Tension.Normal && !isMax;
        _minusButtonView.Interactable = decValue != 0;
        _countView.Text = $"{decValue}";
    }
}
