/*
 * Checks the option views against their reactive models, and the settings popup against the save
 * data. OptionTests shows single views on a stage with a model of its own for each test, so
 * nothing is stored. SystemSettingsTests works on the shared model instances and a save store, and
 * restarts the store to tell what was kept from what was only in memory.
 */
using Kelm.Core.UI.Popup;
using Kelm.Popup.SystemSettingsPopup;
using Kelm.UIParts.Option;
using Kelm.UseCase.GameOption;

namespace Tests;

public sealed class OptionTests
{
    readonly Stage _stage = new();

    [Fact]
    public void A_speaker_mutes_and_brings_back_what_was_heard()
    {
        var model = new ReactiveSoundSettingsModel();
        model.BgmVolume.Set(0.7f);
        model.SeVolume.Set(0.4f);
        model.SeMute.Set(true);
        var view = _stage.Show<GameOptionSoundSettingView>("""<Use Template="UI/GameOptionSoundSettingView"/>""");
        view.InitializeAsync(model);
        var sliders = view.Object.GetComponentsBelow<Slider>().ToArray();
        var speakers = view.Object.GetComponentsBelow<VolumeSlider>().Select(static x => x.Object.GetComponentBelow<ClickButton>()!).ToArray();
        // A slider runs in tenths of the volume: 0.7 stands at 7. The second shows 0 although its
        // volume is 0.4, because it is muted.
        Assert.Equal([7, 0, 0], sliders.Select(static x => x.Value));

        speakers[0].Click();
        // Muting moves the slider to 0 but leaves 0.7 in the model; that is what the next click
        // brings back.
        Assert.Equal((0f, 0.7f, true), (sliders[0].Value, model.BgmVolume.Value, model.BgmMute.Value));
        speakers[0].Click();
        Assert.Equal((7f, false), (sliders[0].Value, model.BgmMute.Value));
        speakers[1].Click();
        Assert.Equal((4f, false), (sliders[1].Value, model.SeMute.Value));

        // Pulling the slider to 0 by hand also mutes, but here the volume itself becomes 0. The
        // click after it lifts the mute and has nothing louder to return to.
        sliders[0].Value = 0;
        Assert.True(model.BgmMute.Value);
        speakers[0].Click();
        Assert.Equal((0f, 0f, false), (sliders[0].Value, model.BgmVolume.Value, model.BgmMute.Value));
    }

    [Theory]
    [InlineData(0.5f, 1, 0.5f)]
    [InlineData(0, 2, 0)]
    [InlineData(0.3f, 0, 1)]
    public void A_speed_that_no_tab_offers_becomes_the_first(float saved, int tab, float speed)
    {
        var model = new ReactiveADVSettingsModel();
        model.TextSpeed.Set(saved);
        var view = _stage.Show<GameOptionTextSettingView>("""<Use Template="UI/GameOptionTextSettingView"/>""");
        view.InitializeAsync(model);
        Assert.Equal((tab, speed), (view.Object.GetComponentBelow<Kelm.UIParts.Button.TabButtonListView>()!.TabIndex.Value, model.TextSpeed.Value));
    }
}

public sealed class SystemSettingsTests : IDisposable
{
    readonly SaveStore _store = new();

    public void Dispose() => _store.Dispose();

    [Fact]
    public void What_is_changed_counts_at_once_and_only_ok_keeps_it()
    {
        _ = new PopupStage();
        // Both models are fetched once and read after each popup, so cancelling has to put the old
        // values back into these same instances.
        var (sound, battle) = (ReactiveSoundSettingsModel.Instance, ReactiveBattleSettingsModel.Instance);
        Assert.Equal((0.5f, true), Change("キャンセル"));
        Assert.Equal((0.5f, true), Saved());
        Assert.Equal((0.8f, false), Change("OK"));
        // Drops what is in memory, so the values read next come from the store.
        _store.Restart();
        Assert.Equal((0.8f, false), Saved());

        (float, bool) Change(string button)
        {
            var popup = SystemSettingsPopup.ShowAsync(default);
            PopupStage.Settle();
            PopupCreator.CreateParent.Object.GetComponentsBelow<Slider>().First().Value = 8;
            PopupStage.Tap("バトル");
            PopupStage.Tap("オフ");
            // Checked before a button is tapped: the change is in force while the popup is still
            // open, whichever way it ends.
            Assert.Equal(0.8f, sound.BgmVolume.Value);
            PopupStage.Tap(button);
            PopupStage.Finish(popup);
            return (sound.BgmVolume.Value, battle.IsDisplayLyrics.Value);
        }

        static (float, bool) Saved() => (GameOptionSaveData.Instance.Sound.BgmVolume, GameOptionSaveData.Instance.Battle.IsDisplayLyrics);
    }
}
