/*
 * Reads a card's stored targeting rules, turning their JSON into MessagePack and that into typed
 * configs.
 */
using Kelm.Repository;
using MessagePack;

namespace Kelm.UseCase.Gambit;

/// <summary>The rules by which the player's Kings pick their targets.</summary>
public interface IUserGambitUseCase
{
    UserGambitConfig[] GetOrEmpty(uint cardMasterId);
}

public static class UserGambitUseCaseFactory
{
    public static IUserGambitUseCase Create() => new UserGambitInteractor();
}

sealed class UserGambitInteractor : UseCaseBase, IUserGambitUseCase
{
    [Repository] readonly IUserGambitRepository _userGambitRepository = null!;

    public UserGambitConfig[] GetOrEmpty(uint cardMasterId)
    {
        // A card without stored rules gives an empty array, never null.
        if (_userGambitRepository.GetOrDefault(cardMasterId) is not { } gambit) return [];
        try
        {
            // The JSON text null deserializes to null, which also becomes an empty array. Text
            // that can't be read is logged and treated alike, so the caller sees no exception.
            return MessagePackSerializer.Deserialize<UserGambitConfig[]>(MessagePackSerializer.ConvertFromJson(gambit.GambitJson, SerializerOptions.Json), SerializerOptions.Json) ?? [];
        }
        catch (Exception)
        {
            Log.Error("ガンビット設定のデシリアライズに失敗: " + gambit.GambitJson);
            return [];
        }
    }
}
