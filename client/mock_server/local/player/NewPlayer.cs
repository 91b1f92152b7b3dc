using Kelm.Core;
using Kelm.MockServer;
using Kelm.UseCase.UserData;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace MockServer.Local
{
    /// <summary>Whoever opens the game for the first time: four Kings in a unit, and the little that one needs to begin.</summary>
    static class NewPlayer
    {
        static readonly uint[] Cards = [102, 202, 302, 502];
        static readonly (uint Id, uint Number)[] Items = [((uint)ItemId.Money, 10_000), (30001, 5), (60001, 30)];

        /// <summary>Makes the player. Tests with a few rows of their own begin with the mock server's, who has everything there is.</summary>
        internal static Action Make { get; set; } = MakeOurs;

        internal static void MakeOurs()
        {
            MockDatabaseUserData.Instance.Insert(new() { UserName = UserDataGenderHelper.GetDefaultName(Gender.Women), UserGender = Gender.Women });
            MockDatabaseUserStatus.Instance.Insert(new() { Level = 1, Stamina = UserLevelMaster.GetMaxStamina(1) });
            foreach (var id in Cards) MockLogicUserCard.AddData(CardMaster.Get(id));
            foreach (var (id, number) in Items) MockLogicUserItem.AddItemData(ItemMaster.Get(id), number);
            MockLogicUserShield.AddData(ShieldMaster.Default);
            MockDatabaseUserUnit.Instance.Insert(new()
            {
                UnitId = 1, UnitName = UnitMaster.Get(1).DefaultName, ShieldId = ShieldMaster.Default.ShieldId,
                Characters = [.. Cards.Select(static id => new MockDataUserUnitChara { MainCardId = id })],
            });
            Presents.Welcome();
        }
    }
}

namespace Api.User.Login
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            MockLogicVersionUp.CheckVersion();
            if (MockDatabaseUserStatus.Instance.Row() == null) NewPlayer.Make();
            MockLogicUserLogin.FollowRules();
            Battles.Leave();
            return MockApi.Tell();
        }
    }
}
