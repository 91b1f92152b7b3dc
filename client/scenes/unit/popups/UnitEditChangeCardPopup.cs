/*
 * Asks before one card replaces another and sets their values side by side. The logic object works
 * out both total values when it is built; the popup shows the old card plainly and hands the new
 * card's values, together with the old ones, to a status view. That view gives each pair to a diff
 * view, which picks the look for a rise, a fall or no change. Nothing is swapped here: the caller
 * learns of the consent through YesTaskId.
 */
using Kelm.Battle.Parameter;
using Kelm.DataModel;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Character.King;

namespace Kelm.Popup.UnitEditChangeCard;

[MasterStringHolder]
public static class UnitEditChangeCardStrings
{
    public static readonly MasterString Title = "編成確認";
    public static readonly MasterString Value = "{0:#,##0}";
}

/// <summary>A card and the one that is to take its place.</summary>
public sealed class UnitEditChangeCardPopupLogic(UserCardDataModel beforeCard, UserCardDataModel afterCard)
{
    public UserCardDataModel BeforeCard => beforeCard;
    public UserCardDataModel AfterCard => afterCard;

    /// <summary>Each with its King.</summary>
    public uint BeforeTotalBattleValue { get; } = GetTotalBattleValue(beforeCard);
    public uint AfterTotalBattleValue { get; } = GetTotalBattleValue(afterCard);

    /// <summary>
    /// Looks up the King of the card that is passed in, so if the two cards belong to different
    /// Kings, each total rests on its own King.
    /// </summary>
    static uint GetTotalBattleValue(UserCardDataModel card) => card.GetTotalBattleValue(UserKingUseCaseFactory.Create().GetOrDefault(card.King));
}

/// <summary>Asks before a card takes the place of another, and shows what that does to each value.</summary>
public sealed class UnitEditChangeCardPopup : DefaultPopupContentBase<UnitEditChangeCardPopup, UnitEditChangeCardPopupLogic>
{
    /// <summary>
    /// The answer that stands for consent; callers compare the popup's result with it.
    /// </summary>
    public const int YesTaskId = 1;

    readonly CardView _beforeCardView = null!;
    readonly CardImageView _beforeCardImageView = null!;
    readonly CardStatusView _beforeCardStatusView = null!;
    readonly CardView _afterCardView = null!;
    readonly CardImageView _afterCardImageView = null!;
    readonly UnitEditChangeCardPopupCardStatusView _afterCardStatusView = null!;

    public override async Task InitializeAsync(UnitEditChangeCardPopupLogic logic)
    {
        PopupFrame.SetTitle(UnitEditChangeCardStrings.Title);
        var (before, after) = (logic.BeforeCard, logic.AfterCard);
        _beforeCardView.UpdateView(before);
        _beforeCardImageView.UpdateView(before.Master!, CardImageMode.Default);
        _beforeCardStatusView.UpdateView(before.BattleParameter, logic.BeforeTotalBattleValue);
        _afterCardView.UpdateView(after);
        _afterCardImageView.UpdateView(after.Master!, CardImageMode.Default);
        // The new card's values come first here and the old ones second, for the parameters as for
        // the totals. They are all of the same types, so the compiler won't notice a swap, which
        // would turn every rise into a fall.
        _afterCardStatusView.UpdateView(after.BattleParameter, before.BattleParameter, logic.AfterTotalBattleValue, logic.BeforeTotalBattleValue);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}

/// <summary>The values of the new card, each held against the old one's.</summary>
public sealed class UnitEditChangeCardPopupCardStatusView : Component
{
    readonly UnitEditChangeCardPopupCardStatusDiffView _diffTotalPower = null!, _diffMaxHp = null!, _diffPhysicAttack = null!, _diffPhysicDefense = null!,
        _diffMagicAttack = null!, _diffMagicDefense = null!, _diffSpeed = null!;

    public void UpdateView(BattleParameter parameter, BattleParameter diffParameter, uint total, uint diffTotal)
    {
        // The order turns round at this point: ShowDiffStatus takes the old value first, then the
        // new one.
        _diffTotalPower.ShowDiffStatus(diffTotal, total);
        _diffMaxHp.ShowDiffStatus(diffParameter.MaxHp, parameter.MaxHp);
        _diffPhysicAttack.ShowDiffStatus(diffParameter.PhysicAttack, parameter.PhysicAttack);
        _diffPhysicDefense.ShowDiffStatus(diffParameter.PhysicDefense, parameter.PhysicDefense);
        _diffMagicAttack.ShowDiffStatus(diffParameter.MagicAttack, parameter.MagicAttack);
        _diffMagicDefense.ShowDiffStatus(diffParameter.MagicDefense, parameter.MagicDefense);
        _diffSpeed.ShowDiffStatus(diffParameter.Speed, parameter.Speed);
    }
}

/// <summary>One value, in the letters that tell whether it rises, falls or stays.</summary>
public sealed class UnitEditChangeCardPopupCardStatusDiffView : Component
{
    readonly RichLabel _valueText = null!, _valueTextUp = null!, _valueTextDown = null!;
    readonly SceneObject _plusDiff = null!, _minusDiff = null!;

    /// <summary>
    /// Shows the new value itself, not the difference. From 1200 to 1500 the plus sign and the
    /// rising label go on and read 1,500; from 1500 to 1200 the minus sign and the falling label
    /// read 1,200; with equal values only the plain label is on. Comparing avoids a subtraction,
    /// which would wrap round in uint when the value falls.
    /// </summary>
    public void ShowDiffStatus(uint before, uint after)
    {
        _plusDiff.IsOn = _valueTextUp.Object.IsOn = before < after;
        _minusDiff.IsOn = _valueTextDown.Object.IsOn = after < before;
        _valueText.Object.IsOn = before == after;
        // All three labels get the text, though just one of them is on, so none can come up later
        // with an old number.
        _valueText.Text = _valueTextUp.Text = _valueTextDown.Text = UnitEditChangeCardStrings.Value.Format(after);
    }
}
