/*
 * Lets the player take his account along by a code and password, and answers for friend
 * invitations. Reissue has Inheritance write a new pair into the player's row; Confirm and Execute
 * hand what was entered to Inheritance.Check, which throws when it doesn't fit, and then answer
 * from the account on this device. The requests for outside providers are refused with one shared
 * message. Invitations show a campaign's missions but accept no code.
 */
using System.Security.Cryptography;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace MockServer.Local
{
    /// <summary>The code with which the player can take his account along. On this device it opens the account that is here.</summary>
    static class Inheritance
    {
        /// <summary>
        /// 24 letters and 8 digits, without I, O, 0 and 1, which are easily mistaken for each other
        /// when a password is copied by hand.
        /// </summary>
        const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

        /// <summary>
        /// Code and password change in one step, so the stored row can't pair a new code with an
        /// old password. The former pair stops working at once.
        /// </summary>
        public static void Renew() => Player.Change(static row =>
        {
            // The upper bound is exclusive, so codes run from 10000000 to 99999999: eight digits,
            // and never the 0 that Check takes for no code.
            row.InheritCode = (ulong)RandomNumberGenerator.GetInt32(10_000_000, 100_000_000);
            row.InheritPassword = RandomNumberGenerator.GetString(Letters, 8);
        });

        public static void Check(ulong code, string password)
        {
            // Zero is refused before the comparison, because a row that has no code yet can hold 0
            // and would match it.
            if (code == 0 || code != Player.Row.InheritCode || password != Player.Row.InheritPassword) throw Refusal.Because("引き継ぎコードまたはパスワードが正しくありません");
        }

        /// <summary>There is nobody here who could vouch for the player.</summary>
        public static Exception NoProvider => Refusal.Because("このサーバーでは外部アカウント連携を利用できません");
    }
}

namespace Api.Inherit.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Empty because providers are refused here, so none can have been linked.
        /// </summary>
        protected override Response Answer(Request request) => new() { RegisteredTypes = [] };
    }
}

namespace Api.Inherit.Reissue
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Renew has to come before the answer is built, since the new pair is read back from
            // the row. It sets no waiting time and has no way to say no, hence the fixed
            // IsSuccess.
            Inheritance.Renew();
            return new() { IsSuccess = true, InheritCode = Player.Row.InheritCode, InheritPassword = Player.Row.InheritPassword, ReissueAt = TimeUtility.UnixTimeNow };
        }
    }
}

namespace Api.Inherit.PasswordCheck
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { IsSuccess = request.InheritPassword == Player.Row.InheritPassword };
    }
}

namespace Api.Inherit.Confirm
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Only looks: the row isn't changed, and nothing remembers that the pair was right, so
            // Execute has to check it again.
            Inheritance.Check(request.InheritCode, request.InheritPassword);
            return new() { UserName = MockLogicUserData.Row.UserName, Level = MockLogicUserStatus.Row.Level, InheritCurrency = MockLogicUserStatus.GetUserCurrency() };
        }
    }
}

namespace Api.Inherit.Execute
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Inheritance.Check(request.InheritCode, request.InheritPassword);
            // The Uuid of the request goes back unchanged, along with the ids of the only player.
            // The pair stays in the row, so it works until the next Renew.
            return new() { UserId = Player.UserId, OpenUserId = Player.OpenUserId, Uuid = request.Uuid };
        }
    }
}

namespace Api.Inherit.Oauth.Register.Begin
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Refused at the first step, so no transaction id is handed out that a callback could
        /// bring back.
        /// </summary>
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Register.Callback
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Without a Begin that succeeds there is no sign-in to finish, so this doesn't look at the
        /// request.
        /// </summary>
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Register.Cancel
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// There is no link that could be undone, so this refuses too instead of reporting success.
        /// </summary>
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Inherit.Begin
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Inherit.Callback
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Gives out no pair; the only way to one is Reissue.
        /// </summary>
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.FriendInvitation.Top
{
    /// <summary>
    /// The player's open id serves as his invitation code. An unknown campaign gives an empty list
    /// instead of a refusal, and the missions of a known one are sorted by their Order.
    /// </summary>
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>The only player has nobody to invite.</summary>
        protected override Response Answer(Request request) => new()
        {
            SerialCode = Player.OpenUserId,
            MissionList = FriendInvitationCampaignMaster.GetOrDefault(request.CampaignId) is { } campaign
                ? [.. FriendInvitationMissionMaster.Table.FindByMissionGroupId(campaign.MissionGroupId).OrderBy(static mission => mission.Order).Select(static mission => new FriendInvitationMissionData
                {
                    MissionId = mission.MissionId,
                    Order = mission.Order,
                    MissionConditionId = mission.MissionConditionId,
                    MissionRewardGroupId = mission.MissionRewardGroupId,
                })]
                : [],
        };
    }
}

namespace Api.FriendInvitation.SerialCode.Register
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// The only code there is belongs to the player himself, so each one entered is refused
        /// unread.
        /// </summary>
        protected override Response Answer(Request request) => throw Refusal.Because("この招待コードは登録できません");
    }
}
