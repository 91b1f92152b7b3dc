using Kelm.Core;
using Kelm.Core.Utils;
using Kelm.UseCase.Utility;
using Model.Level;

namespace Kelm.UseCase.UserStatus;

/// <summary>
/// What the server last said of the player's level, stamina and purse. Between two answers stamina recovers here by itself, in
/// the very record that the repository holds.
/// </summary>
public sealed class ReactiveUserStatusModel : ReactiveDataModelBase<ReactiveUserStatusModel>
{
    readonly ReactiveValue<LevelDataModel> _levelAndExp = new();
    readonly ReactiveValue<Stamina?> _stamina = new();
    readonly ReactiveValue<uint> _money = new();
    readonly ReactiveValue<uint> _paymentCurrency = new();
    readonly ReactiveValue<uint> _freeCurrency = new();
    readonly ReactiveValue<MissionPassStatus> _missionPassStatus = new();
    readonly ReactiveValue<bool> _isPurchaseAgeRegistered = new();
    readonly ReactiveValue<uint> _totalMonthPurchased = new();
    readonly ReactiveValue<uint> _maxMonthPurchased = new();
    IDisposable? _recovery;

    public ReadOnlyReactiveValue<LevelDataModel> LevelAndExp => _levelAndExp;
    public ReadOnlyReactiveValue<Stamina?> Stamina => _stamina;
    public ReadOnlyReactiveValue<uint> Money => _money;
    public ReadOnlyReactiveValue<uint> PaymentCurrency => _paymentCurrency;
    public ReadOnlyReactiveValue<uint> FreeCurrency => _freeCurrency;
    public ReadOnlyReactiveValue<MissionPassStatus> MissionPassStatus => _missionPassStatus;
    public ReadOnlyReactiveValue<bool> IsPurchaseAgeRegistered => _isPurchaseAgeRegistered;

    /// <summary>Yen spent this month.</summary>
    public ReadOnlyReactiveValue<uint> TotalMonthPurchased => _totalMonthPurchased;

    /// <summary>Yen that may be spent in a month; 0 is no limit.</summary>
    public ReadOnlyReactiveValue<uint> MaxMonthPurchased => _maxMonthPurchased;

    internal void InternalUpdate(Model.User.UserStatus? status)
    {
        if (status == null) return;
        _levelAndExp.Set(UserLevelMaster.ToLevelData(status.LevelAndExp));
        _stamina.Set(status.Stamina);
        AutoRecoveryStamina();
    }

    internal void InternalUpdate(UserCurrency? currency)
    {
        if (currency == null) return;
        _paymentCurrency.Set(currency.PaymentCurrency);
        _freeCurrency.Set(currency.FreeCurrency);
    }

    internal void InternalUpdateMoney(uint money) => _money.Set(money);
    internal void InternalUpdateMissionPassStatus(MissionPassStatus status) => _missionPassStatus.Set(status);
    internal void InternalUpdatePurchaseAgeRegistered(bool isRegistered) => _isPurchaseAgeRegistered.Set(isRegistered);
    internal void InternalUpdateTotalMonthPurchased(uint total) => _totalMonthPurchased.Set(total);
    internal void InternalUpdateMaxMonthPurchased(uint max) => _maxMonthPurchased.Set(max);

    /// <summary>Sets the timer of the next point anew.</summary>
    internal void AutoRecoveryStamina()
    {
        _recovery?.Dispose();
        _recovery = null;
        if (_stamina.Value is not { SecondPerRecover: > 0 } stamina || stamina.Current >= stamina.Max) return;
        var delay = Math.Clamp(stamina.NextRecoverAt - TimeUtility.UnixTimeNow, 0, stamina.SecondPerRecover);
        _recovery = Observable.Timer(TimeSpan.FromSeconds(delay)).Subscribe(_ => Recover(stamina));
    }

    /// <summary>One point when the timer is on time, all that is due when it is late. Nothing while the clock stands before that, as on the server.</summary>
    void Recover(Stamina stamina)
    {
        if (TimeUtility.UnixTimeNow - stamina.NextRecoverAt is >= 0 and var late)
        {
            var old = stamina.Current;
            stamina.Current = (uint)Math.Min(stamina.Max, old + late / stamina.SecondPerRecover + 1);
            stamina.NextRecoverAt += stamina.SecondPerRecover * (stamina.Current - old);
            _stamina.Resend(stamina);
        }
        AutoRecoveryStamina();
    }
}

/// <summary>How screens write these numbers.</summary>
[MasterStringHolder]
public static class UserStatusStrings
{
    public static readonly MasterString Stamina = "{0:#,##0}";
    public static readonly MasterString Money = "{0:#,##0}";
    public static readonly MasterString Currency = "{0:#,##0}";
    public static readonly MasterString Purchased = "{0:#,##0}";
}
