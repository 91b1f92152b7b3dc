/*
 * Shows the presents that wait, hands them out and lists those received. A present stays the same
 * row throughout: ReceivedTime is 0 while it waits, and Presents.MoveToLog sets it, which takes
 * the row from Waiting to Received.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.Present.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { PresentRewards = [.. Presents.Waiting] };
    }
}

namespace Api.Present.Result
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            var (failed, expired, received) = (new List<ulong>(), new List<ulong>(), new List<PresentRow>());
            // An id sent twice must count once: ReceivedTime is set only after the loop, so the
            // second would be granted again.
            foreach (var id in request.PresentIds.Distinct())
            {
                // Unknown, already received and without room all count as failed; this is tested
                // before expiry.
                if (PresentTable.Instance.FindByKey(id) is not { ReceivedTime: 0 } present || !grant.Fits(present.RewardData)) failed.Add(id);
                else if (present.IsExpired()) expired.Add(id);
                else
                {
                    grant.Add(present.RewardData);
                    received.Add(present);
                }
            }
            // One write for all of them; it also drops rows received more than 30 days ago.
            Presents.MoveToLog(received);
            return new() { ReceivedRewards = grant.ToGroup(), FailedPresentIds = [.. failed], ExpiredPresentIds = [.. expired] };
        }
    }
}

namespace Api.Present.Log
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new()
        {
            PresentLogs = [.. Presents.Received.Select(static present => new PresentLog
            {
                PresentId = present.PresentId,
                Message = present.Message,
                ReceivedTime = present.ReceivedTime,
                RewardData = present.RewardData,
            })],
        };
    }
}
