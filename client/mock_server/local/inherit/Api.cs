/*
 * Answers the requests for taking an account along, with the rules for code and password kept in
 * Inheritance. Reissue writes a new pair to the player's row. PasswordCheck only compares and
 * reports, while Confirm and Execute go through Inheritance.Check, which throws a refusal on a
 * mismatch, so their answers are built for the right pair alone. The Oauth requests end in the
 * refusal that Inheritance.NoProvider builds.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Inherit.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { RegisteredTypes = [] };
    }
}

namespace Api.Inherit.Reissue
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // This has to come before the answer, which reads the new pair back from the row. From
            // here on the old pair no longer matches.
            Inheritance.Renew();
            return new() { IsSuccess = true, InheritCode = Player.Row.InheritCode, InheritPassword = Player.Row.InheritPassword, ReissueAt = TimeUtility.UnixTimeNow };
        }
    }
}

namespace Api.Inherit.PasswordCheck
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// A wrong password is told by IsSuccess here and is not a refusal; the code plays no part.
        /// </summary>
        protected override Response Answer(Request request) => new() { IsSuccess = request.InheritPassword == Player.Row.InheritPassword };
    }
}

namespace Api.Inherit.Confirm
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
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
            // Confirm leaves no mark, so the pair is checked once more. A code of 0 is refused
            // even while the row itself holds 0.
            Inheritance.Check(request.InheritCode, request.InheritPassword);
            return new() { UserId = Player.UserId, OpenUserId = Player.OpenUserId, Uuid = request.Uuid };
        }
    }
}

namespace Api.Inherit.Oauth.Register.Begin
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Register.Callback
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}

namespace Api.Inherit.Oauth.Register.Cancel
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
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
        protected override Response Answer(Request request) => throw Inheritance.NoProvider;
    }
}
