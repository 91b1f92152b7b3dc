/*
 * Answers the requests for taking an account along, while Inheritance keeps codes, links and the
 * begun sign-in in the player's row. A sign-in with a provider goes from Begin, which hands out a
 * transaction id, to the Callback that brings it back; Register then links the provider, and
 * Inherit gives out a code and password. Those, or the player's own pair, go to Confirm, which
 * only shows the account, and to Execute, which uses them up.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Inherit.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { RegisteredTypes = Player.Row.LinkedTypes };
    }
}

namespace Api.Inherit.Reissue
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Has to run before the row is read, so that the answer carries the new pair and the
            // new waiting time.
            var isNew = Inheritance.TryRenew();
            var row = Player.Row;
            // Being too early is no error: IsSuccess stays false, and only the time from which a
            // new code can be had is told.
            return isNew
                ? new() { IsSuccess = true, InheritCode = row.InheritCode, InheritPassword = row.InheritPassword, ReissueAt = row.ReissueAt }
                : new() { ReissueAt = row.ReissueAt };
        }
    }
}

namespace Api.Inherit.PasswordCheck
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// False also while no code has been issued, whatever the password is.
        /// </summary>
        protected override Response Answer(Request request) => new() { IsSuccess = Inheritance.IsValid(request.InheritPassword) };
    }
}

namespace Api.Inherit.Confirm
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Throws on a wrong pair, so name, level and currency are told only for a right one.
            // Nothing is used up, and Execute can take the same pair afterwards.
            Inheritance.Check(request.InheritType, request.InheritCode, request.InheritPassword);
            return new()
            {
                UserName = MockLogicUserData.Row.UserName,
                Level = MockLogicUserStatus.Row.Level,
                InheritCurrency = MockLogicUserStatus.GetUserCurrency(),
            };
        }
    }
}

namespace Api.Inherit.Execute
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Inheritance.Check(request.InheritType, request.InheritCode, request.InheritPassword);
            // Only after the check. It clears the player's own pair and the provider's together,
            // so a second Execute with either is refused.
            Inheritance.UseUp();
            return new() { UserId = Player.UserId, OpenUserId = Player.OpenUserId, Uuid = Guid.NewGuid().ToString() };
        }
    }
}

namespace Api.Inherit.Oauth.Register.Begin
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // The purpose is kept with the sign-in, so the callback for a transfer can't finish a
            // registration. The provider needn't be linked yet.
            var (id, page) = Inheritance.Begin(request.InheritType, isTransfer: false);
            return new() { TransactionId = id, AuthUrl = page };
        }
    }
}

namespace Api.Inherit.Oauth.Register.Callback
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Throws unless id, type and purpose fit the begun sign-in, and clears it, so each
            // Begin leads to one Link at most.
            Inheritance.Finish(request.InheritType, request.TransactionId, isTransfer: false);
            Inheritance.Link(request.InheritType);
            return new();
        }
    }
}

namespace Api.Inherit.Oauth.Register.Cancel
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Undoes the link itself; a sign-in that has been begun stays as it is.
            Inheritance.Unlink(request.InheritType);
            return new();
        }
    }
}

namespace Api.Inherit.Oauth.Inherit.Begin
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // A transfer needs a linked provider, so Begin refuses one that isn't before any page
            // is shown.
            var (id, page) = Inheritance.Begin(request.InheritType, isTransfer: true);
            return new() { TransactionId = id, AuthUrl = page };
        }
    }
}

namespace Api.Inherit.Oauth.Inherit.Callback
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Inheritance.Finish(request.InheritType, request.TransactionId, isTransfer: true);
            // Checks the link once more, as it may have been removed since Begin. The pair is
            // bound to this type and isn't accepted as the player's own code.
            var vouched = Inheritance.Vouch(request.InheritType);
            return new() { InheritCode = vouched.Code, InheritPassword = vouched.Password };
        }
    }
}
