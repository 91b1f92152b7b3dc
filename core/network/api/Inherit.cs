/*
 * Message pairs for moving an account to another device, by code and password or through an OAuth
 * provider. Both OAuth routes run in two steps: Begin returns a TransactionId and an AuthUrl, and
 * Callback sends that id back with the parameters received. The inherit route's Callback returns a
 * code and password, the same pair that Confirm and Execute take, so both routes can end in the
 * same two calls. Confirm shows whose account it is, and Execute returns the identity to use from
 * then on.
 */
#nullable disable

namespace Api.Inherit.Reissue
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Check this first. InheritCode is a ulong and cannot be null, so an unset code reads as
        /// 0.
        /// </summary>
        [Key(1)] public bool IsSuccess { get; set; }
        /// <summary>
        /// Held as a number, so leading zeros are lost; text typed by a player must be parsed
        /// before it is sent in Confirm or Execute.
        /// </summary>
        [Key(2)] public ulong InheritCode { get; set; }
        [Key(3)] public string InheritPassword { get; set; }
        /// <summary>No new code before this time.</summary>
        [Key(4)] public long ReissueAt { get; set; }
    }
}

namespace Api.Inherit.PasswordCheck
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public string InheritPassword { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// A failed check is reported in the answer itself, so a completed call does not mean that
        /// the password matched.
        /// </summary>
        [Key(1)] public bool IsSuccess { get; set; }
    }
}

namespace Api.Inherit.Top
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public InheritType[] RegisteredTypes { get; set; }
    }
}

namespace Api.Inherit.Oauth.Register.Begin
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public InheritType InheritType { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ulong TransactionId { get; set; }
        [Key(2)] public string AuthUrl { get; set; }
    }
}

namespace Api.Inherit.Oauth.Register.Callback
{
    /// <summary>
    /// Send the TransactionId from Register.Begin, not one from Inherit.Begin: the two routes have
    /// identical fields, so the compiler cannot catch a mix-up.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public InheritType InheritType { get; set; }
        [Key(2)] public ulong TransactionId { get; set; }
        /// <summary>
        /// A free map instead of fixed members, so providers with different parameters can use the
        /// same message.
        /// </summary>
        [Key(3)] public Dictionary<string, string> ParamMap { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Inherit.Oauth.Register.Cancel
{
    /// <summary>
    /// Names only the InheritType and no TransactionId, so a caller cannot choose which attempt to
    /// cancel.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public InheritType InheritType { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Inherit.Confirm
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong InheritCode { get; set; }
        [Key(2)] public string InheritPassword { get; set; }
        [Key(3)] public InheritType InheritType { get; set; }
        [Key(4)] public string Uuid { get; set; }
    }

    /// <summary>
    /// Data to show the player before the transfer. None of it is a token for Execute, so the
    /// caller must keep the request values and send them again.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public string UserName { get; set; }
        [Key(2)] public uint Level { get; set; }
        [Key(3)] public UserCurrency InheritCurrency { get; set; }
    }
}

namespace Api.Inherit.Execute
{
    /// <summary>
    /// Has the same four slots as the Confirm request; use the same values, or the account carried
    /// over may not be the one shown.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong InheritCode { get; set; }
        [Key(2)] public string InheritPassword { get; set; }
        [Key(3)] public InheritType InheritType { get; set; }
        [Key(4)] public string Uuid { get; set; }
    }

    /// <summary>
    /// These values belong to one account, so store them together. Uuid is in the request too, but
    /// take the one returned here.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ulong UserId { get; set; }
        [Key(2)] public byte[] HmacKey { get; set; }
        [Key(3)] public string OpenUserId { get; set; }
        [Key(4)] public string Uuid { get; set; }
    }
}

namespace Api.Inherit.Oauth.Inherit.Begin
{
    /// <summary>
    /// Same shape as Register.Begin, but a type of its own, because the Request type decides which
    /// Response belongs to the call.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public InheritType InheritType { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ulong TransactionId { get; set; }
        [Key(2)] public string AuthUrl { get; set; }
    }
}

namespace Api.Inherit.Oauth.Inherit.Callback
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public InheritType InheritType { get; set; }
        [Key(2)] public ulong TransactionId { get; set; }
        [Key(3)] public Dictionary<string, string> ParamMap { get; set; }
    }

    /// <summary>
    /// Register's Callback returns nothing of its own; this one supplies the code and password for
    /// Confirm and Execute.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ulong InheritCode { get; set; }
        [Key(2)] public string InheritPassword { get; set; }
    }
}
