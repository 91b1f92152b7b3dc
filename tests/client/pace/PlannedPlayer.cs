using Kelm.Core;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.MasterData.Extensions;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Scene.Battle;
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.Scene.EquipmentTuneUp;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.AbilityBoard;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.Gacha;
using Kelm.UseCase.Item;
using Kelm.UseCase.King;
using Kelm.UseCase.Mission;
using Kelm.UseCase.Present;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Shield;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UnitEdit;
using Kelm.UseCase.UserStatus;

namespace Tests;

/// <summary>
/// The player for whom the rules are tuned, with nobody watching: he buys nothing, collects what he is given, draws when he can, and raises
/// four Kings.
/// </summary>
sealed class PlannedPlayer : IDisposable
{
    const uint FirstDoor = 991, HalfPriceDoor = 14, TenDoors = 13, FreeDoor = 11, TopTicketDoor = 31, TicketDoor = 32;

    readonly HomeStage _home = new(isNew: true);
    readonly IDisposable _memory = Preferences.Hold(); // nobody comes back to this player, so his thousands of calls needn't be written to disk
    DateTime _evening = new(2024, 4, 10, 20, 0, 0);

    public PlannedPlayer(int seed)
    {
        Dice.Seed(seed);
        Ask(new Api.Tutorial.Status.Request { Progress = TutorialProgressInteractor.TutorialFinishedProgress });
        Draw(FirstDoor);
        ComeHome();
        Kings = [1, 2, 3, 5];
        SetUpUnit();
        Pass(5);
    }

    public void Dispose()
    {
        _memory.Dispose();
        _home.Dispose();
    }

    /// <summary>Those whom he raises.</summary>
    uint[] Kings { get; set; }
    public int Drawn { get; private set; }
    /// <summary>Those that he has done, without the day's and the week's.</summary>
    public int Missions { get; private set; }
    /// <summary>The stages where he was beaten, each time anew.</summary>
    public List<string> Defeats { get; } = [];
    public int TopCards => UserCardUseCaseFactory.Create().GetList().Count(static card => card.CardMaster.Rarity.IsMaxRarity());
    public uint Level => Status.LevelAndExp.Value.Level;
    public uint Gold => Status.Money.Value;
    public uint Stamina => Status.Stamina.Value!.Current;
    uint Crystals => Status.FreeCurrency.Value;
    public uint Power => Unit.FrameListTotalBattleValue;
    public IEnumerable<UserKing> Raised => Kings.Select(Find).OfType<UserKing>();

    /// <summary>Whom he trains: the other Kings, too, when these can learn no more.</summary>
    UserKing[] Pupils => Raised.All(static king => king.IsGradeMax && king.LevelDataModel.IsLevelMax)
        ? [.. KingMaster.Table.All.Select(static king => Find(king.Id)).OfType<UserKing>()]
        : [.. Raised];

    static EditUnitDataModel Unit => UnitEditUseCaseFactory.Create().Get(1)!;
    static ReactiveUserStatusModel Status => UserStatusUseCaseFactory.Create().Get();
    static UserKing? Find(uint king) => UserKingUseCaseFactory.Create().GetOrDefault(KingMaster.Get(king));
    public static bool IsWon(MissionData mission) => mission.MissionStatus == MissionStatus.ClearNotReceived;
    public static uint Have(uint item) => UserItemUseCaseFactory.Create().GetNumber(item);
    public static T Do<T>(Task<T> task) => task.RunToEnd().Result;
    public static void Do(Task task) => task.RunToEnd().Wait();
    static TResponse Ask<TRequest, TResponse>(Kelm.Network.Request<TRequest, TResponse> request)
        where TRequest : Kelm.Network.Request where TResponse : Kelm.Network.Response => Do(request.ConnectAsync());

    /// <summary>Since he came this evening, as in <see cref="Play"/>.</summary>
    public double Minutes { get; private set; }

    /// <summary>The next evening, with all AP and new plays.</summary>
    public void Sleep()
    {
        _home.Clock.Set(_evening = _evening.AddDays(1));
        Minutes = 0;
        Ask(new Api.Mypage.Request());
        ComeHome();
        Do(QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false));
    }

    static void ComeHome()
    {
        foreach (var bonus in MockServer.Local.LoginBonuses.Waiting.ToArray()) bonus.Receive();
    }

    /// <summary>Fights until he has won, and grows by whatever he is given.</summary>
    public void Win(QuestStageType family, uint id)
    {
        var stage = new QuestStageId { Type = family, Id = id }.GetMaster();
        for (var tries = 0; !TryWin(stage); tries++)
            if (tries == 5) throw new InvalidOperationException($"{family} {id} can't be won with {Power}");
    }

    /// <summary>Once. Whom the story asks for he raises from then on.</summary>
    public bool TryWin(IQuestStageMaster stage, EditUnitDataDungeonEventInfoModel? dungeon = null)
    {
        if (stage is MainQuestStageMaster { LimitEditKingId: not 0 and var king } && !Kings.Contains(king))
        {
            Kings = [.. Kings[..3], king];
            Grow();
        }
        if (IsChoosy(stage)) SetUpUnit(stage);
        var isWin = Play(stage, dungeon);
        if (!isWin) Defeats.Add($"{stage.ToQuestStageType()} {stage.Id}");
        Collect();
        Grow();
        return isWin;
    }

    /// <summary>What the unit that he would send there is worth.</summary>
    public uint PowerFor(IQuestStageMaster stage)
    {
        if (!IsChoosy(stage)) return Power;
        SetUpUnit(stage);
        var power = Power;
        SetUpUnit();
        return power;
    }

    /// <summary>Not everybody may fight there.</summary>
    bool IsChoosy(IQuestStageMaster stage) => stage is RuinsQuestStageMaster || (stage.LimitEditKingId != 0 && !Kings.Contains(stage.LimitEditKingId));

    /// <summary>
    /// A story takes three minutes, a battle its time and 25 seconds for all that is shown around it. What he has won before he
    /// leaves to his Kings, at double speed.
    /// </summary>
    bool Play(IQuestStageMaster stage, EditUnitDataDungeonEventInfoModel? dungeon)
    {
        var unit = stage.StarCondition.Id != 0 || dungeon != null ? Unit : null;
        unit?.SetEventInfo(dungeon);
        var isKnown = QuestStageDataUseCaseFactory.Create().Get(stage)?.IsClear == true;
        var run = new QuestMainPresenterLogic(new()
        {
            QuestStageMaster = stage, Unit = unit, AutoBattleSettings = isKnown && stage.HasBattle() ? new(1, false, stage.ToQuestStageType()) : null,
        });
        Do(run.InitializeAsync(resetData: false, afterData: null));
        if (!isKnown) Pass(3 * ((run.InitialStory != null ? 1 : 0) + (run.AfterStory != null ? 1 : 0)));
        if (!run.HasSubstantialBattle)
        {
            Do(run.SendResultAsync(new(isWin: true)));
            return true;
        }
        using var battle = new UnseenBattle(run.StartData, stage);
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        var result = battle.Provider.GetBattleResultData();
        Pass((result.ClearTime + 25) / (isKnown ? 120 : 60));
        Do(run.SendResultAsync(result));
        return result.IsWin;
    }

    void Pass(double minutes) => _home.Clock.Set(_evening.AddMinutes(Minutes += minutes));

    /// <summary>Presents, missions and what the Kings give; then he draws.</summary>
    public void Collect()
    {
        ComeHome();
        var presents = Ask(new Api.Present.Top.Request()).PresentRewards;
        if (presents.Length > 0) Do(PresentUseCaseFactory.Create().ReceivePresents([.. presents.Select(static present => present.PresentId)]));
        for (var isNew = true; isNew;)
        {
            MissionData[] won = [.. Do(MissionUseCaseFactory.Create().GetMissionListAsync()).Where(IsWon)];
            Missions += won.Count(static mission => mission.MissionType == MissionType.NormalMission);
            if (isNew = won.Length > 0) Do(MissionUseCaseFactory.Create().ReceiveRewardAsync(won));
        }
        foreach (var sheet in (uint[])[1, 2])
            foreach (var panel in Do(PanelMissionUseCaseFactory.Create().GetMissionListAsync(sheet)).Where(IsWon))
                Do(PanelMissionUseCaseFactory.Create().ReceiveRewardAsync(panel));
        var trust = KingClosenessUseCaseFactory.Create();
        var given = trust.GetReceivedRewardIds();
        uint[] gifts =
        [
            .. from reward in KingClosenessLevelRewardMaster.Table.All
               where !given.Contains(reward.Id) && Find(reward.KingId)?.ClosenessLevelAndExp.Level >= reward.ClosenessLevel
               select reward.Id,
        ];
        if (gifts.Length > 0) Do(trust.ReceiveRewardAsync(gifts));

        foreach (var gift in ItemMaster.Table.FindByItemType(ItemType.Gift, withEnded: false))
            while (Have(gift.Id) > 0)
                Do(UserKingClosenessUseCaseFactory.Create().SendClosenessResultAsync(Raised.MinBy(static king => king.ClosenessLevelAndExp.Exp)!,
                    [new() { ItemMasterId = gift.Id, Number = 1 }]));

        if (Drawn == 10) Draw(FreeDoor);
        if (Drawn == 11 && Crystals >= 500) Draw(HalfPriceDoor);
        while (Crystals >= 1000) Draw(TenDoors);
        while (Have(20003) > 0) Draw(TopTicketDoor);
        while (Have(20002) > 0) Draw(TicketDoor);
    }

    /// <summary>What the next grades of his Kings cost.</summary>
    public uint Savings => (uint)Pupils.Sum(static king => KingGradeMaster.GetOrDefault((king.KingMasterId, king.Grade + 1))?.NeedMoney ?? 0);

    /// <summary>Whether a card or a piece of it is new to him, a ticket opens a door, or an item is what his Kings need to grow.</summary>
    public bool Lacks(RewardType type, uint id) => type switch
    {
        RewardType.Card => UserCardUseCaseFactory.Create().GetOrDefault(id) == null || Lacks(RewardType.Item, id),
        RewardType.Item => ItemMaster.Get(id).ItemType switch
        {
            ItemType.Gacha => true,
            ItemType.KingExp => Pupils.Any(static king => !king.LevelDataModel.IsLevelMax),
            _ => Needs.Any(need => need.ItemMasterId == id && need.Number > Have(id)),
        },
        _ => false,
    };

    /// <summary>No grade that any of his Kings can still reach asks for it, no next panel, and no card that he lacks.</summary>
    public bool IsSpare(uint item) =>
        KingGradeMaster.Table.All.Where(static grade => grade.Grade > (Find(grade.KingId)?.Grade ?? 0)).SelectMany(static grade => grade.GetNeedItems())
            .Concat(Needs).All(need => need.ItemMasterId != item)
        && !ItemTradeMaster.Table.All.Any(trade => trade.TradeItemId == item && trade.RewardType == RewardType.Card && Lacks(RewardType.Card, trade.RewardId));

    /// <summary>Of small cards that nobody carries.</summary>
    public ConsumeItem[] SparePieces =>
    [
        .. from item in UserItemUseCaseFactory.Create().GetList()
           where item.Number > 0 && ItemMaster.Get(item.ItemMasterId).ItemType == ItemType.Piece
           where !CardMaster.Get(item.ItemMasterId).Rarity.IsMaxRarity() && Needs.All(need => need.ItemMasterId != item.ItemMasterId)
           select new ConsumeItem { ItemMasterId = item.ItemMasterId, Number = item.Number },
    ];

    /// <summary>For the next grades and panels.</summary>
    IEnumerable<ConsumeItem> Needs => Pupils.SelectMany(static king => KingGradeMaster.GetOrDefault((king.KingMasterId, king.Grade + 1))?.GetNeedItems() ?? [])
        .Concat(Unit.FrameList.SelectMany(static frame => BoardOf(frame.MainCard!.MasterId).GetNextPanels()).SelectMany(static panel => panel.GetNeedItems()));

    void Draw(uint door)
    {
        var gacha = GachaMaster.Get(door);
        Do(GachaUseCaseFactory.Create().ExecuteGachaAsync(gacha));
        Drawn += (int)gacha.LotteryCount;
    }

    public void Grow()
    {
        foreach (var king in Pupils) RaiseGrade(king);
        TrainKings();
        foreach (var king in Pupils) RaiseGrade(king);
        SetUpUnit();
        foreach (var frame in Unit.FrameList) OpenPanels(frame.MainCard!.MasterId);
    }

    static void RaiseGrade(UserKing king)
    {
        var next = new CharaTrainingGradeUpViewModel(king, Status);
        if (next.IsEnableGradeUp) Do(UserKingGradUpUseCaseFactory.Create().SendGradeUpResultAsync(king, next.GetConsumeUserItems()));
    }

    /// <summary>What his Kings wear, as far as his polish and his gold go.</summary>
    public static void Polish()
    {
        foreach (var worn in Unit.GetEquipped())
        {
            EquipmentTuneUpSceneViewModel Look() => new(UserEquipmentUseCaseFactory.Create().GetOrDefault(worn.UserEquipmentId)!.Current);
            var grade = Look().GradeUpViewModel;
            if (grade.IsEnableGradeUp) Do(UserEquipmentGradUpUseCaseFactory.Create().DoAsync(Look().TargetEquipment, grade.GetConsumeUserItems()));
            var level = Look().LevelUpViewModel;
            level.SetAutoSelectItem();
            if (level.GetTotalExp() > 0) Do(UserEquipmentLevelUpUseCaseFactory.Create().DoAsync(Look().TargetEquipment, level.GetConsumeUserItems()));
        }
    }

    /// <summary>One medal after the other goes to whoever is behind, or a handful when he has many.</summary>
    void TrainKings()
    {
        while (Pupils.Where(static king => !king.LevelDataModel.IsLevelMax).MinBy(static king => king.LevelAndExp.Exp) is { } king)
        {
            var choice = new CharaTrainingLevelUpViewModel(king, Status);
            var medals = choice.LevelUpItemListViewModel.ItemList.Where(item => item.ItemNumber > 0 && choice.UsableExp >= item.GetExp());
            if (medals.MinBy(static item => item.GetExp()) is not { } medal) return;
            medal.SetSelectCount(Math.Clamp(medal.ItemNumber / 20, 1, choice.UsableExp / medal.GetExp()));
            Do(UserKingTrainingUseCaseFactory.Create().SendTrainingResultAsync(king, choice.GetConsumeUserItems()));
        }
    }

    static UserAbilityBoard BoardOf(uint card) =>
        UserAbilityBoardUseCaseFactory.Create().GetOrDefault(card) ?? new() { CardMasterId = card, OpenPanelIds = [] };

    /// <summary>The nearest panels that he can pay for.</summary>
    static void OpenPanels(uint card)
    {
        var boards = UserAbilityBoardUseCaseFactory.Create();
        while (true)
        {
            var panel = BoardOf(card).GetNextPanels()
                .FirstOrDefault(static panel => panel.GetNeedItems().All(static need => Have(need.ItemMasterId) >= need.Number));
            if (panel == null) return;
            Do(boards.OpenAsync(card, [new() { PatternArrayIndex = panel.PatternArrayIndex, PanelId = panel.PatternPanelId }], [.. panel.GetNeedItems()]));
        }
    }

    /// <summary>
    /// Those whom he raises, or whom the stage admits; the best card of each, and behind them and around their necks what the game proposes.
    /// </summary>
    void SetUpUnit(IQuestStageMaster? stage = null)
    {
        var ruins = stage as RuinsQuestStageMaster;
        var unit = Unit;
        unit.ResetFrameList();
        var cards = UserCardUseCaseFactory.Create().GetList().Where(card => ruins == null || card.CardMaster.Attribute == ruins.LimitEditAttribute)
            .OrderByDescending(static card => new UserCardDataModel(card).GetTotalBattleValue(null)).DistinctBy(static card => card.KingId).ToArray();
        var kings = ruins != null ? cards.Take(EditUnitDataModel.MaxEditFrameNum).Select(static card => Find(card.KingId)!)
            : stage is { LimitEditKingId: not 0 and var guest } && !Kings.Contains(guest) ? Raised.SkipLast(1).Append(Find(guest)!)
            : Raised;
        foreach (var (frame, king) in kings.Index()) unit.UpdateMainCard(frame, new(Array.Find(cards, card => card.KingId == king.KingMasterId)!), king);
        if (ruins != null) unit.SetShield(UserShieldUseCaseFactory.Create().GetList().First(shield => shield.ShieldId == ruins.LimitEditShieldId));
        var proposal = new UnitEditRecommend();
        var mains = unit.FrameList.Select(static frame => frame.MainCard).ToArray();
        var subs = new Queue<UserCard>(proposal.GetSubCard([.. mains.Select(static card => card?.UserCard)], []));
        var pieces = proposal.GetRecommendEquipments(new(unit, static _ => { }, null), mains);
        foreach (var frame in unit.FrameList)
        {
            for (var i = 0; i < frame.King?.GetMaxSubCardNum() && subs.TryDequeue(out var card); i++) unit.UpdateSubCard(frame.FrameId, new(card), i);
            for (var i = 0; i < pieces[frame.FrameId]?.Length; i++)
                if (pieces[frame.FrameId]![i] is { } piece) unit.UpdateEquipment(frame.FrameId, new(piece), i);
        }
        Do(UnitEditUseCaseFactory.Create().SendSaveAsync(unit.ToUserUnit()));
    }
}
