using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.ProductMovie;
using Walking;

namespace App;

static class Films
{
    /// <summary><c>film 101</c> opens the film of this card over the present screen.</summary>
    [WalkCommand("film")]
    static void Play(WalkLine line)
    {
        var card = CardMaster.Table.All.FirstOrDefault(card => $"{card.Id}" == line.Word(0)) ?? throw line.Wrong("there is no such card");
        ProductMoviePresenter.ShowModuleAsync((card, CardImageMode.Default)).Forget();
    }
}
