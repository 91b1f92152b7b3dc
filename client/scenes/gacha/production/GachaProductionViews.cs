using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.GachaProduction;

/// <summary>Asks for the tap that begins the draw.</summary>
public sealed class GachaProductionTapLabelView : Component
{
    readonly StateMachine _animator = null!;
    bool _isPlaying;

    public void Initialize() => _isPlaying = Object.IsOn = false;
    public void Show() => _isPlaying = Object.IsOn = true;

    public void Hide()
    {
        if (!_isPlaying) return;
        _isPlaying = false;
        _animator.SetTrigger("OnClick");
    }

    /// <summary>Called by its last clip.</summary>
    public void OnAnimationExit() => Object.IsOn = false;
}

/// <summary>The makers who stand at the road. The one who made the best card's King is among them.</summary>
public sealed class GachaProductionMakerView : Component
{
    readonly SceneObject _maker1 = null!, _maker2 = null!, _maker3 = null!, _maker4 = null!;

    public Npc FeaturingMaker { get; private set; }

    public void Initialize(GachaProductionViewModel viewModel)
    {
        FeaturingMaker = viewModel.FeaturingMaker;
        Show(viewModel.IsVisibleOnRoad);
    }

    public void ShowFeaturingMaker() => Show(maker => maker == FeaturingMaker);

    void Show(Func<Npc, bool> isSeen) =>
        (_maker1.IsOn, _maker2.IsOn, _maker3.IsOn, _maker4.IsOn) = (isSeen(Npc.Anoixi), isSeen(Npc.Kalokairi), isSeen(Npc.Fthinoporo), isSeen(Npc.Cheimonas));
}

/// <summary>Who has come.</summary>
public sealed class GachaProductionCardInfoView : Component
{
    /// <summary>One for each value of <see cref="CardRarity"/>.</summary>
    readonly Sprite[] _raritySprites = [];
    readonly Image _rarityIconImage = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly RichLabel _charaNameText = null!;
    readonly RichLabel _cardNameText = null!;

    public void UpdateView(CardMaster cardMaster)
    {
        _rarityIconImage.Sprite = _raritySprites[(int)cardMaster.Rarity];
        _attributeIconView.UpdateView(cardMaster.Attribute);
        _charaNameText.Text = cardMaster.King.CharacterName;
        _cardNameText.Text = cardMaster.CardName;
    }
}
