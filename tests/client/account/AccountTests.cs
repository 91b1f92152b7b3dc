/*
 * Follows a player's account from its creation through login, profile changes and return to the
 * title, and checks what is sent, what is stored and what is only held in memory. The tests run
 * the real use cases on a pretended device, which records the requests in Calls and lets a test
 * put its own reply in through Answer. Booting comes before the account is created, and the
 * account before the login. Restarting the device or returning to the title drops the state in
 * memory, so what is read afterwards must come from storage or from the server.
 */
using System.Security.Cryptography;
using Kelm.Core.Downloader;
using Kelm.Network;
using Kelm.UseCase.Boot;
using Kelm.UseCase.GameOption;
using Kelm.UseCase.Inherit;
using Kelm.UseCase.Login;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;
using Kelm.WebView;

namespace Tests;

public sealed class AccountTests : IDisposable
{
    readonly PlayedDevice _device = new();

    static ReactiveUserStatusModel Status => UserStatusUseCaseFactory.Create().Get();

    public void Dispose() => _device.Dispose();

    static void Boot() => GameLoop.Run(ApplicationBootUseCaseFactory.Create().BootAsync());
    static void LogIn() => GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());

    [Fact]
    public void A_new_player_gets_an_account_and_finds_himself_again_after_each_return_to_the_title()
    {
        _device.Allow("リソースが見つかりませんでした"); // these rules name no pictures
        Boot();
        Assert.StartsWith("file://", WebViewManager.Instance.WebViewUrl);
        Assert.NotNull(ExtraAssetDownloader.Instance);
        var account = UserAccountUseCaseFactory.Create();
        Assert.Equal(0u, account.GetUserId());
        GameLoop.Run(account.CreateAsync());
        // The second call finds the account already there and sends nothing, which is why a single
        // create request is expected.
        GameLoop.Run(account.CreateAsync());
        Assert.Single(_device.Calls.OfType<Api.User.Create.Request>());
        Assert.NotEqual(0u, account.GetUserId());

        LogIn();
        Assert.Equal((1u, 3000u, 3000u, 20u), (Status.LevelAndExp.Value.Level, Status.PaymentCurrency.Value, Status.FreeCurrency.Value, Status.Money.Value));
        GameLoop.Run(UserDataUpdateUseCaseFactory.Create().UpdateUserProfileDataAsync("ナギ", Gender.Women, "2020-7-3"));
        GameLoop.Run(UserDataUpdateUseCaseFactory.Create().UpdateOpenMessageAsync("よろしく"));
        // The last request is the one for the message. It carries the name along but no birth
        // date, so a date once sent is not repeated with later changes.
        Assert.Equal(("ナギ", null), _device.Calls.OfType<Api.User.Data.Update.Request>().Last() is var sent ? (sent.UserName, sent.BirthDate) : default);

        PlayedDevice.ReturnToTitle();
        // Going back to the title empties the shared status model; without that, the checks after
        // the next login could pass on old values.
        Assert.Equal(0u, Status.PaymentCurrency.Value);
        Boot();
        var names = new List<string?>();
        // Subscribed before the login, so the list shows each change the login makes. One entry
        // means that the name arrives at once, with no empty or passing value before it.
        UserDataUseCaseFactory.Create().Get().UserName.Changes.Subscribe(names.Add);
        LogIn();
        Assert.Equal(["ナギ"], names);
        Assert.Equal("よろしく", UserDataUseCaseFactory.Create().Get().OpenMessage.Value);
    }

    [Fact]
    public void The_login_is_signed_with_the_key_of_the_account_and_what_follows_with_that_of_the_session_too()
    {
        // The account is written straight into the save data, so the login has a known key and no
        // create request is needed.
        var account = UserAccountSaveData.Instance;
        (account.UserId, account.HmacKey, account.Uuid) = (7, [1, 2, 3], "uuid");
        var signature = "";
        _device.Answer = request =>
        {
            // Taken while the request is being answered, so it shows the key in force at that
            // moment. Each request overwrites it, and the last one counts.
            signature = Request.Core.GetHash([]);
            return request is Api.User.Login.Request { Uuid: "uuid" } ? new Api.User.Login.Response { SessionHmacKey = [4, 5] } : null;
        };
        LogIn();
        Assert.Equal(SignatureBy(1, 2, 3), signature);
        // After the login the key is the account's bytes followed by the session's: 1, 2, 3 and
        // then 4, 5. The order matters, since other bytes would give another signature.
        Assert.Equal(SignatureBy(1, 2, 3, 4, 5), Request.Core.GetHash([]));
        Assert.Equal(7u, Request.Core.CommonRequestCache.UserId);

        static string SignatureBy(params byte[] key) => Convert.ToBase64String(HMACSHA256.HashData(key, Array.Empty<byte>()));
    }

    [Fact]
    public void A_new_name_leaves_the_rest_of_the_profile_and_a_refused_transfer_code_the_old_one()
    {
        LogIn();
        GameLoop.Run(UserDataUpdateUseCaseFactory.Create().UpdateMyPageCardAsync(101));
        GameLoop.Run(UserDataUpdateUseCaseFactory.Create().UpdateProfileCardAsync(201, 1));
        GameLoop.Run(UserDataUpdateUseCaseFactory.Create().UpdateNameAsync("ナギ"));
        // The name was changed last, yet its request also holds the cards and the image mode set
        // before, so one update does not wipe the others.
        var sent = _device.Calls.OfType<Api.User.Data.Update.Request>().Last();
        Assert.Equal(("ナギ", 101u, 201u, 1u), (sent.UserName, sent.MyPageCardId, sent.ProfileCardId, sent.ProfileCardImageMode));

        var code = InheritCodeUseCaseFactory.Create();
        GameLoop.Run(code.ReissueAsync());
        var (first, password) = (InheritCodeSaveData.Instance.InheritCode, InheritCodeSaveData.Instance.InheritPassword);
        // This reply brings another code and password. The client keeps the pair it has and takes
        // over only the time, 5.
        _device.Answer = static request =>
            request is Api.Inherit.Reissue.Request ? new Api.Inherit.Reissue.Response { InheritCode = 9, InheritPassword = "x", ReissueAt = 5 } : null;
        GameLoop.Run(code.ReissueAsync());
        Assert.Equal((first, password, 5L),
            (InheritCodeSaveData.Instance.InheritCode, InheritCodeSaveData.Instance.InheritPassword, InheritCodeSaveData.Instance.ReissueAt));
    }

    [Fact]
    public void Options_are_in_force_at_once_and_stay_only_when_confirmed()
    {
        var options = GameOptionUseCaseFactory.Create();
        options.SoundSettings.BgmVolume.Set(0.9f);
        // A second use case sees 0.9 before anything is applied, so both work on the same shared
        // settings.
        Assert.Equal(0.9f, GameOptionUseCaseFactory.Create().SoundSettings.BgmVolume.Value);
        // A restart without Apply loses the 0.9, and the volume is back at 0.5. The use case must
        // be created anew afterwards to see the reloaded settings.
        _device.Restart();
        options = GameOptionUseCaseFactory.Create();
        Assert.Equal(0.5f, options.SoundSettings.BgmVolume.Value);

        options.SoundSettings.BgmVolume.Set(0.1f);
        options.BattleSettings.IsSkillCutin.Set(false);
        options.Apply();
        _device.Restart();
        var reloaded = GameOptionUseCaseFactory.Create();
        Assert.Equal((0.1f, false, true),
            (reloaded.SoundSettings.BgmVolume.Value, reloaded.BattleSettings.IsSkillCutin.Value, reloaded.NotificationSettings.IsNight.Value));
    }
}
