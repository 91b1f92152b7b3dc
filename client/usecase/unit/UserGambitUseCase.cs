/*
 * Reads and saves the gambit rules of a card, which the repository keeps as JSON text under the
 * card's master id. Reading turns the text into an array and falls back to an empty one when there
 * is no record or the text can't be read. Saving turns the rules into text again, compares it with
 * the kept text, sends it to the server, and updates the repository only when the answer isn't
 * null.
 */
using Kelm.Repository;
using MessagePack;

namespace Kelm.UseCase.Gambit;

/// <summary>The rules by which the player's Kings pick their targets.</summary>
public interface IUserGambitUseCase
{
    UserGambitConfig[] GetOrEmpty(uint cardMasterId);

    /// <summary>Rules that name no gambit are left out.</summary>
    /// <param name="isQuiet">The player isn't told when the server refuses them.</param>
    Task SaveAsync(uint cardMasterId, IEnumerable<UserGambitConfig> configs, bool isQuiet = false);
}

public static class UserGambitUseCaseFactory
{
    public static IUserGambitUseCase Create() => new UserGambitInteractor();
}

sealed class UserGambitInteractor : UseCaseBase, IUserGambitUseCase
{
    const string NoRules = "[]";

    [Repository] readonly IUserGambitRepository _userGambitRepository = null!;
    [Repository] readonly IUserCardRepository _userCardRepository = null!;

    public UserGambitConfig[] GetOrEmpty(uint cardMasterId)
    {
        if (_userGambitRepository.GetOrDefault(cardMasterId) is not { } gambit) return [];
        try
        {
            var rules = MessagePackSerializer.ConvertFromJson(gambit.GambitJson, SerializerOptions.Json);
            return MessagePackSerializer.Deserialize<UserGambitConfig[]>(rules, SerializerOptions.Json) ?? [];
        }
        catch (Exception)
        {
            Log.Error("ガンビット設定のデシリアライズに失敗: " + gambit.GambitJson);
            return [];
        }
    }

    public async Task SaveAsync(uint cardMasterId, IEnumerable<UserGambitConfig> configs, bool isQuiet)
    {
        // Rules are saved only for a card that the player has; for another one nothing is sent and
        // the caller isn't told.
        if (_userCardRepository.GetOrDefault(cardMasterId) == null) return;
        UserGambitConfig[] rules = [.. configs.Where(static config => config.GambitId != 0)];
        var json = MessagePackSerializer.ConvertToJson(MessagePackSerializer.Serialize(rules, SerializerOptions.Json), SerializerOptions.Json);
        // The comparison is by exact text. A card without a record counts as having "[]", so an
        // empty list isn't sent for it, while emptying kept rules makes a difference and is sent.
        if (json == (_userGambitRepository.GetOrDefault(cardMasterId)?.GambitJson ?? NoRules)) return;
        var gambit = new UserGambit { CardMasterId = cardMasterId, GambitJson = json };
        var request = new Api.User.Gambit.Save.Request { Gambit = gambit, ErrorHandler = isQuiet ? static _ => Task.FromResult(true) : null };
        if (await request.ConnectAsync() != null) _userGambitRepository.Update(gambit);
    }
}
