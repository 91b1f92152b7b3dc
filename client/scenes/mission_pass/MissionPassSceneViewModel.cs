using System.Globalization;
using Api.MissionPass.List;
using Kelm.Scene.Mission.ViewModel;
using Kelm.UseCase.MissionPass;

namespace Kelm.Scene.MissionPass.ViewModel;

/// <summary>The pass as the server last told of it, and what the player has done with it since.</summary>
public sealed class MissionPassSceneViewModel
{
    /// <summary>Marks a pass picture that is named after the card which the pass leads to.</summary>
    public const string PickUpString = "pass_thumbnail_";

    MissionPassSceneViewModel(Response response)
    {
        MissionPassId = response.MissionPassId;
        CurrentRank = new(response.CurrentRank);
        MaxRank = new(response.MaxRank);
        CurrentPoint = new(response.CurrentPoint);
        NextRankPoint = new(response.NextRankPoint);
        (StartAt, EndAt) = (response.StartAt, response.EndAt);
        (NormalRewards, PremiumRewards, Missions) = (response.NormalRewards, response.PremiumRewards, response.Missions);
        IsPremiumPassOpen = new(response.IsPremiumPassOpen);
        RewardListViewModel = new([.. NormalRewards.Zip(PremiumRewards, (normal, premium) =>
            new MissionReward(CurrentRank.Value >= normal.Rank, response.IsPremiumPassOpen, normal, premium))]);
        MissionListViewModel = new(Missions);
        ThumbnailPath = response.ThumbnailPath ?? "";
        UpdateCanReceiveFlag();
    }

    public uint MissionPassId { get; }
    public ReactiveValue<uint> CurrentRank { get; }
    public ReactiveValue<uint> MaxRank { get; }

    /// <summary>Of the whole season.</summary>
    public ReactiveValue<uint> CurrentPoint { get; }

    /// <summary>The points of the whole season that the next rank takes; 0 at the last rank.</summary>
    public ReactiveValue<uint> NextRankPoint { get; }
    public long StartAt { get; }
    public long EndAt { get; }
    public RankReward[] NormalRewards { get; }
    public RankReward[] PremiumRewards { get; }
    public MissionData[] Missions { get; }
    public ReactiveValue<bool> IsPremiumPassOpen { get; }
    public ReactiveValue<int> CanReceiveRewardCount { get; } = new();
    public ReactiveValue<int> ClearedMissionDataListCount { get; } = new();
    public string ThumbnailPath { get; }
    public MissionPassRewardListViewModel RewardListViewModel { get; }
    public MissionListViewModel MissionListViewModel { get; }
    public IMissionPassUseCase MissionPassUseCase { get; } = MissionPassUseCaseFactory.Create();

    /// <summary>The points of the whole season that the present rank took.</summary>
    public uint BeforeRankPoint => MissionPassRankMaster.GetOrDefault(CurrentRank.Value)?.NeedPoint ?? 0;

    /// <summary>The card on the picture of the pass, if there is one.</summary>
    public CardMaster? CardMaster => ThumbnailPath.Contains(PickUpString, StringComparison.Ordinal)
        && uint.TryParse(ThumbnailPath.Replace(PickUpString, "", StringComparison.Ordinal), NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            ? CardMaster.GetOrDefault(id) : null;

    public static async Task<MissionPassSceneViewModel> CreateAsync() => new(await MissionPassUseCaseFactory.Create().GetOrDefault());

    public void UpdateCanReceiveFlag()
    {
        var reached = RewardListViewModel.DataList.Where(static item => item.IsCleared.Value).ToArray();
        CanReceiveRewardCount.Set(reached.Count(static item => item.HasNormalRewardData && !item.IsNormalReceived.Value)
            + (IsPremiumPassOpen.Value ? reached.Count(static item => item.HasPremiumRewardData && !item.IsPremiumReceived.Value) : 0));
        ClearedMissionDataListCount.Set(MissionListViewModel.GetClearNotReceivedList().Length);
    }

    public void UpdatePremiumFlag()
    {
        foreach (var item in RewardListViewModel.DataList) item.IsPremiumOpen.Set(true);
    }

    /// <summary>After a new rank. None is ever lost again.</summary>
    public void UpdateRewardListViewModelDataList()
    {
        foreach (var item in RewardListViewModel.DataList)
            if (item.Rank <= CurrentRank.Value) item.IsCleared.Set(true);
    }

    /// <summary>The points come last but one: they are drawn with the rank and its threshold.</summary>
    public void UpdateRank(uint currentRank, uint nextRankPoint, uint currentPoint, uint maxRank)
    {
        CurrentRank.Set(currentRank);
        NextRankPoint.Set(nextRankPoint);
        CurrentPoint.Set(currentPoint);
        MaxRank.Set(maxRank);
    }
}
