using Kelm.Core.Utils;
using Kelm.Extensions;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.MyPage;

/// <summary>Who stands on the home screen, and what he says.</summary>
public sealed class MyPageCharacterViewModel
{
    readonly ReactiveValue<CardMaster?> _homeCard = new();
    readonly ReactiveValue<HomeMessageMaster?> _homeMessage = new();
    readonly ReadOnlyReactiveValue<long> _userBirthDate = UserDataUseCaseFactory.Create().Get().BirthDate;
    static int _debugIndex;

    /// <summary>For whoever checks the lines: only those of this occasion, one after another.</summary>
    public static HomeMessageShowType? DebugOverrideShowType { get; set; }

    /// <summary>For whoever checks the lines: those of other hours and weekdays too.</summary>
    public static bool DebugSkipPeriodCheck { get; set; }

    public ReadOnlyReactiveValue<CardMaster?> HomeCard => _homeCard;

    /// <summary>None when the King has nothing to say.</summary>
    public ReadOnlyReactiveValue<HomeMessageMaster?> HomeMessage => _homeMessage;

    /// <summary>Chooses a new line for the occasion, never the same one twice in a row. Without a card the present one stays.</summary>
    public void UpdateHomeCard(CardMaster? card, HomeMessageShowType showType)
    {
        card ??= _homeCard.Value;
        if (card == null) return;
        _homeCard.Set(card);
        var current = _homeMessage.Value?.KingId == card.King.Id ? _homeMessage.Value : null;
        var isBirthday = IsBirthday();
        var lines = HomeMessageMaster.Table.FindByKingId(card.King.Id)
            .Where(line => line.IsValid(card, DebugSkipPeriodCheck) && (line.ExtraState == 0 || isBirthday)).ToArray();
        if (DebugOverrideShowType is { } only)
        {
            lines = Array.FindAll(lines, line => line.ShowType == only);
            if (lines.Length > 0) _homeMessage.Resend(lines[_debugIndex++ % lines.Length]);
            return;
        }
        lines = Array.FindAll(lines, line => line != current);
        _homeMessage.Set(Choose(lines, showType) ?? Choose(lines, HomeMessageShowType.Default));
    }

    static HomeMessageMaster? Choose(HomeMessageMaster[] lines, HomeMessageShowType showType) =>
        lines.Where(line => line.ShowType == showType).Random();

    bool IsBirthday()
    {
        var (birth, today) = (TimeUtility.FromUnixTimeToLocalTime(_userBirthDate.Value), TimeUtility.Now);
        return (birth.Month, birth.Day) == (today.Month, today.Day);
    }
}
