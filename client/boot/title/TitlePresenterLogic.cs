/*
 * Picks one title and one card when it is constructed, for TitlePresenter to pass to the view and
 * to the greeting voice. With an empty title table both picture and card are null, and the title
 * opens without them.
 */
using Kelm.Core.AssetLoader;
using Kelm.Extensions;

namespace Kelm.Scene.Title;

/// <summary>Chooses the picture of the title and who greets the player.</summary>
public sealed class TitlePresenterLogic
{
    public TitleSceneViewModel SceneViewModel { get; }
    public CardMaster? VoiceCard { get; }

    /// <summary>A new player always sees the first title, with its first card.</summary>
    public TitlePresenterLogic(string? userId)
    {
        var isNew = string.IsNullOrEmpty(userId);
        var titles = TitleMaster.Table.All.ToArray();
        var title = isNew ? titles.FirstOrDefault() : titles.Random();
        SceneViewModel = new(userId, title);
        // With cards 7 and 9, a new player gets 7; for others the 0 asks GetRandomCard to draw
        // either.
        VoiceCard = title == null ? null : GetRandomCard(title, isNew ? title.CardIds.FirstOrDefault() : 0);
    }

    public static CardMaster? GetRandomCard(TitleMaster title, uint focusCardId)
    {
        var id = focusCardId != 0 ? focusCardId : title.CardIds.Random();
        if (id == 0) return null;
        var card = CardMaster.GetOrDefault(id, null);
        if (card == null) Debug.LogError($"CardMasterが見つかりません：{id}");
        return card;
    }
}

public sealed class TitleSceneViewModel(string? userId, TitleMaster? title)
{
    public string? UserId => userId;
    /// <summary>
    /// Drawn once at construction, so each later read gives the same picture.
    /// </summary>
    public AssetPath<Sprite> TitleImageAssetPath { get; } = new(title == null ? null : $"TitleImage/{title.ResourcePaths.Random()}");
}
