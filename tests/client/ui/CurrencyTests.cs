/*
 * Checks how a price is split between free and bought crystals, and what stamina a main quest
 * costs once campaign rows are loaded.
 */
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Currency;
using Tests.Master;

namespace Tests;

public class CurrencyTests
{
    /// <summary>
    /// With 100 free and 50 bought in hand, a price of 120 takes the 100 first and then 20 bought,
    /// which leaves "0 30". A price in bought crystals leaves the free ones alone and hides their
    /// container.
    /// </summary>
    [Theory]
    [InlineData(120, 0, "0 30", true, true)]
    [InlineData(200, 0, "0 <color=#da2963>-50", false, true)]
    [InlineData(0, 60, "100 <color=#da2963>-10", false, false)]
    [InlineData(0, 0, "100 50", true, true)]
    public void Free_crystals_are_spent_first_and_bought_ones_only_when_they_must(int free, int payment, string left, bool isEnough, bool showsFree)
    {
        var view = new Stage().Show<CurrencyConsumeView>("<Use Template='UI/CurrencyConsumeView'/>");
        view.UpdateView(100, 50, free, payment);
        Assert.Equal((left, isEnough, showsFree),
            ($"{Text("AfterFreeText")} {Text("AfterPaymentText")}", view.IsEnough, view.Transform.Find("FreeContainer")!.Object.IsOn));

        string Text(string name) => view.Transform.Find(name)!.GetComponent<RichLabel>()!.Text;
    }

    /// <summary>
    /// The percentage is the share still to be paid: 50 percent of 15 is 7.5 and becomes 8, and 0
    /// makes the quest free. With null no campaign is loaded and the full 15 stays.
    /// </summary>
    [Theory]
    [InlineData(50, 15, 8)]
    [InlineData(30, 50, 16)]
    [InlineData(0, 15, 0)]
    [InlineData(null, 15, 15)]
    public void A_campaign_makes_its_quests_cheaper(int? percent, int stamina, uint cost)
    {
        var stage = MasterRows.Row<MainQuestStageMaster>(new { NeedStamina = stamina });
        // The campaign reaches the stage through group 4 and the stage type Main, so the two rows
        // have to agree.
        MasterRows.Load(percent == null ? [] :
        [
            MasterRows.Row<CampaignMaster>(new { Id = 1, Category = CampaignCategory.QuestStamina, QuestGroupId = 4, DecreaseConsumeStaminaValue = percent }),
            MasterRows.Row<CampaignQuestGroupMaster>(new { Id = 1, GroupId = 4, QuestStageType = QuestStageType.Main }),
        ]);
        Assert.Equal(cost, stage.GetNeedStaminaWithCampaign());
    }
}
