/*
 * Fills a help popup with tabs: first those for marked news, then one for each category of
 * questions. InitializeAsync loads the news, builds both groups of tabs and, when a tab is chosen,
 * shows the list that belongs to it. FAQListItemView fills one row, whose contact button opens a
 * contact form with the question's category as subject; the popup's own contact button uses a
 * fixed subject. Subscriptions are tied to DestroyToken, so they end with the object that made
 * them.
 */
using Api.Information.Top;
using Kelm.Popup.ContactPopup;
using Kelm.Scene.News;
using Kelm.UIParts.Button;
using Kelm.UIParts.ExpandableList;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.FAQPopup;

/// <summary>What others have asked before, and the news that answers it. Whoever finds nothing writes.</summary>
public sealed class FAQPopup : DefaultPopupContentBase<FAQPopup, Unit>
{
    readonly TabButtonListView _categoryView = null!;
    readonly InformationListView _informationListView = null!;
    readonly FAQListView _faqView = null!;
    readonly ButtonView _contactButton = null!;
    readonly ScrollView _scroll = null!;

    public override async Task InitializeAsync(Unit viewModel)
    {
        PopupFrame.SetTitle(FAQPopupStrings.PopupTitle);
        _contactButton.OnClick().Subscribe(static _ => ContactPopup.ContactPopup.ShowAsync(new() { Subject = FAQPopupStrings.ContactPopupSubject }))
            .RegisterTo(DestroyToken);

        var news = await InformationViewModel.CreateAsync();
        _informationListView.Initialize(news);
        news.OnSelect.Subscribe(InformationViewModel.OpenWebView).RegisterTo(DestroyToken);
        (string Name, Information[] News)[] newsTabs =
        [
            (FAQPopupStrings.CategoryNameNormal, GetMarked(news, InformationCategory.Normal)),
            (FAQPopupStrings.CategoryNameBug, GetMarked(news, InformationCategory.Bug)),
        ];
        // Empty news tabs are dropped before the buttons are made, since the tab numbers below
        // count on the length that is left.
        newsTabs = Array.FindAll(newsTabs, static tab => tab.News.Length > 0);
        // GroupBy keeps the order it is given: Ids 1, 2, 3 in categories A, B, A give A with 1 and
        // 3, then B with 2.
        var questions = FAQMaster.Table.All.OrderBy(static faq => faq.Id).GroupBy(static faq => faq.Category.Name).ToArray();

        if (newsTabs.Length + questions.Length > 0)
        {
            _categoryView.SetButtons([.. newsTabs.Select(static tab => tab.Name), .. questions.Select(static group => group.Key)]);
            _categoryView.TabIndex.Subscribe(tab =>
            {
                // Tab numbers run on through both groups: with two news tabs, 0 and 1 are news,
                // and tab 3 is questions[1].
                _informationListView.Object.IsOn = tab < newsTabs.Length;
                _scroll.Object.IsOn = tab >= newsTabs.Length;
                if (tab < newsTabs.Length) _informationListView.SetList(newsTabs[tab].News);
                else _faqView.SetList([.. questions[tab - newsTabs.Length]]);
                // Otherwise a new list would open as far down as the last one was scrolled.
                _scroll.Content!.AnchoredPosition = Vector2.Zero;
            }).RegisterTo(DestroyToken);
        }
        else _categoryView.Object.IsOn = _informationListView.Object.IsOn = false;
        await AddButtonAsync(PopupButtonData.Close);
    }

    static Information[] GetMarked(InformationViewModel news, InformationCategory category) =>
        Array.FindAll(news.GetInformation(category), static item => item.IsShowOnFaq);
}

public sealed class FAQListView : ExpandableListView<FAQListItemView, FAQMaster>;

/// <summary>A question, its answer, and a way to ask further.</summary>
public sealed class FAQListItemView : ExpandableListItemView<FAQMaster>
{
    readonly RichLabel _questionTitle = null!, _question = null!, _answerTitle = null!, _answer = null!;
    readonly ButtonView _contactButton = null!;
    [Live] ContactPopupViewModel _contactViewModel = new();

    public override void SetData(FAQMaster data)
    {
        (_questionTitle.Text, _question.Text, _answerTitle.Text, _answer.Text) = (data.QuestionTitle, data.Question, data.AnswerTitle, data.Answer);
        _contactViewModel = new() { Subject = data.Category.Name };
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Subscribed once, but the field is read at the click, so the subject is that of the
        // latest SetData.
        _contactButton.OnClick().Subscribe(_ => ContactPopup.ContactPopup.ShowAsync(_contactViewModel)).RegisterTo(DestroyToken);
    }
}
