/*
 * Message pair that receives login bonuses and returns them as a list.
 */
#nullable disable

namespace Api.LoginBonus.Receive;

[MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    /// <summary>
    /// The full name is needed: inside Api.LoginBonus, a bare LoginBonus finds the namespace before
    /// any type.
    /// </summary>
    [Key(1)] public global::Model.LoginBonus.LoginBonus[] LoginBonusList { get; set; }
}
