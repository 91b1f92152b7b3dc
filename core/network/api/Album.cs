/*
 * Message pair for the album's top screen: a Request without arguments is answered with event
 * stages.
 */
#nullable disable

namespace Api.Album.Top;

[MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public QuestStageData[] EventStageList { get; set; }
}
