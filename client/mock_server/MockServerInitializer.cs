using Kelm.Network;
using Kelm.UseCase.Quest;

namespace Kelm.MockServer;

public static class MockServerInitializer
{
    /// <summary>Puts a new mock server before the network, or takes it away.</summary>
    /// <param name="isLocalOnly">False plays nothing but the dungeon on this device.</param>
    /// <param name="callback">Hears of every call that was answered here.</param>
    public static void Initialize(bool enable, bool isLocalOnly, Action<Request, Response>? callback)
    {
        Request.Core.ExtraConnection = enable ? new MockServer(isLocalOnly ? MockServerType.Standalone : MockServerType.Develop, callback) : null;
        MockDungeonQuestConnectionInteractor.IsEnable = enable;
    }
}
