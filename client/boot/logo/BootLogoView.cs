/*
 * Holds the views that play a boot logo's clip, and the texts of the boot scene. The base view
 * plays its clip and tells whether a tap may end it; the age caution fills its four labels first
 * and then plays in the same way. The texts also cover damaged saves and accounts, which the boot
 * scene reports once the logos are over.
 */
using Kelm.Common.Animation;
using Kelm.MockServer;

namespace Kelm.Scene.Boot;

public class BootLogoView : Component
{
    readonly AnimationClipPlayer _animationClipPlayer = null!;
    readonly bool _allowSkipTypeLogo;
    /// <summary>
    /// Set while the clip runs and not reset here, so a logo that has once allowed the tap goes on
    /// allowing it.
    /// </summary>
    bool _canTapSkip;

    /// <summary>
    /// Read at the moment of the tap, so the answer can change from false to true in the middle of
    /// a logo.
    /// </summary>
    public bool CanSkip => _canTapSkip || _allowSkipTypeLogo;

    /// <summary>Called by the clip when enough of the logo has been seen.</summary>
    public void SetAllowTapSkip() => _canTapSkip = true;

    public virtual Task ShowAsync(CancellationToken token) => _animationClipPlayer.PlayAsync(token);
}

/// <summary>What children and their parents have to know.</summary>
public sealed class BootAgeCautionView : BootLogoView
{
    readonly RichLabel _upperTitleText = null!, _upperText = null!, _underTitleText = null!, _underText = null!;

    /// <summary>
    /// The labels are filled before the clip starts, so that it doesn't begin with old or empty
    /// text.
    /// </summary>
    public override Task ShowAsync(CancellationToken token)
    {
        _upperTitleText.Text = BootStrings.AgeCautionUpperTitle;
        // With the local server in use the texts say that the game is free and that shopping is
        // make-believe; otherwise they speak of paid items and of consent to buying them.
        _upperText.Text = LocalServer.IsInUse ? BootStrings.AgeCautionUpperAlone : BootStrings.AgeCautionUpper;
        _underTitleText.Text = BootStrings.AgeCautionUnderTitle;
        _underText.Text = LocalServer.IsInUse ? BootStrings.AgeCautionUnderAlone : BootStrings.AgeCautionUnder;
        return base.ShowAsync(token);
    }
}

[MasterStringHolder]
public static class BootStrings
{
    public static readonly MasterString AgeCautionUpperTitle = "■ご<r=ちゅうい>注意</r>■";
    public static readonly MasterString AgeCautionUpper = "このアプリは<r=きほんむりょう>基本無料</r>で<r=あそ>遊</r>べますが、<br><r=いちぶゆうりょう>一部有料</r>でアイテムを<r=か>買</r>うこともできます。";
    public static readonly MasterString AgeCautionUnderTitle = "■<r=みせいねん>未成年</r>（18<r=さいみまん>歳未満</r>）の<r=かた>方</r>へ■";
    public static readonly MasterString AgeCautionUnder =
        "このアプリを<r=あそ>遊</r>ぶときは、<r=ほうていだいりにん>法定代理人</r>（<r=りょうしんとう>ご両親等</r>）の<r=きょか>許可</r>をもらってください。<br>"
        + "<r=ゆうりょう>有料</r>でアイテムを<r=か>買</r>うときは、<r=かなら>必</r>ず<r=ほうていだいりにん>法定代理人</r>（<r=りょうしんとう>ご両親等</r>）に<r=きょか>許可</r>をもらうか、<br>"
        + "<r=いっしょ>一緒</r>に<r=か>買</r>うようにしてください。<br>"
        + "アプリの<r=りようほうほう>利用方法</r>（<r=りようじかんとう>利用時間等</r>）は、<r=ほうていだいりにん>法定代理人</r>（<r=りょうしんとう>ご両親等</r>）とよく<r=そうだん>相談</r>して<r=き>決</r>めてください。";
    public static readonly MasterString AgeCautionUpperAlone =
        "このゲームは<r=むりょう>無料</r>です。<br>ショップのお<r=か>買</r>いものは、ごっこ<r=あそ>遊</r>びです。";
    public static readonly MasterString AgeCautionUnderAlone =
        "このゲームを<r=あそ>遊</r>ぶときは、おうちの<r=かた>方</r>の<r=きょか>許可</r>をもらってください。<br>"
        + "<r=あそ>遊</r>ぶ<r=じかん>時間</r>なども、よく<r=そうだん>相談</r>して<r=き>決</r>めてください。";
    /// <summary>
    /// Shown when a copy could replace what was damaged, be it the save file or the local server's
    /// progress, and nothing worse was found.
    /// </summary>
    public static readonly MasterString RestoredSaves = "セーブデータの一部がこわれていたため、\n最後に正しく保存された状態に戻しました。\n\nこわれていたデータは、端末に残してあります。";
    public static readonly MasterString PartlyLostSaves = "セーブデータの一部がこわれていて、\n元に戻せませんでした。\nなくなっているものがあるかもしれません。\n\nこわれていたデータは、端末に残してあります。";
    public static readonly MasterString LostSaves = "セーブデータがこわれていて、読みこめませんでした。\n新しいプレイヤーとして始まります。\n\nこわれていたデータは、端末に残してあります。";
    /// <summary>
    /// A question, unlike its neighbours: agreeing deletes the local server's data, refusing
    /// reboots and leaves them as they are.
    /// </summary>
    public static readonly MasterString LostProgress = "ゲームの進みぐあいがこわれていて、読みこめません。\nはじめから遊びますか？\n\nこわれていたデータは、端末に残してあります。";
    public static readonly MasterString BeginAnew = "はじめから";
    public static readonly MasterString DamagedAccount = "この端末のアカウントを読みこめませんでした。\n利用規約を、もう一度お見せします。\n\n読めなかったデータは、端末に残してあります。";
}
