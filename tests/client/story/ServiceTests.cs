/*
 * Tests the services around a story one at a time: replacing words, reading the tables of
 * settings, answering formulas, finding scripts by name and placing figures. Ready writes the
 * given tables into the files of Scripts and only then initialises the service, which reads them
 * at that moment. It also drops the complaints of the loading, so those compared later come from
 * the call under test. The formula tests use a provider of their own with a single set of
 * functions.
 */
using Kelm.ADV;
using Kelm.UseCase.UserData;
using Tests.Master;
using Vintrel.ADV;

namespace Tests;

public sealed class ServiceTests : IDisposable
{
    readonly Scripts _scripts = new();

    public ServiceTests() => MasterRows.Load();

    public void Dispose() => _scripts.Dispose();

    T Ready<T>(T service, params (string Table, string Lines)[] tables) where T : IADVObjectInitializer
    {
        foreach (var (table, lines) in tables) _scripts.Files[$"ADVSettings/{table}.txt"] = lines;
        GameLoop.Run(service.InitializeAsync(_scripts.Provider));
        _scripts.Complaints.Clear();
        return service;
    }

    /// <summary>
    /// 《国》 becomes 《燈》の国 and that becomes 燈の国, so results are replaced again; an unknown 《町》 only
    /// loses its brackets. ＜ミオ＞ is what the current speaker calls ミオ: without a speaker it stays
    /// and is complained of, as 王 the speaker has a row of his own, and 通常 uses the row without a
    /// state, not the one that names it. A word that leads back to itself is left as it is.
    /// </summary>
    [Theory]
    [InlineData("《国》と《町》", null, "燈の国と町", "")]
    [InlineData("あ<!-- い -->う<!-- え -->", null, "あう", "")]
    [InlineData("＜ミオ＞", null, "＜ミオ＞", "現在の話者が設定されていません")]
    [InlineData("＜ミオ＞と＜町＞", "", "燈のミオと町", "文言の置換対象を取得できませんでした:町\n＜ミオ＞と＜町＞")]
    [InlineData("＜ミオ＞", "王", "臣下", "")]
    [InlineData("＜ミオ＞", "通常", "燈のミオ", "")]
    [InlineData("《輪》", null, "《輪》", "文字列置換の無限ループ:《(.*?)》:《輪》")]
    [InlineData("《主人公》", null, "≪主人公≫〈ミオ〉", "")]
    public void Words_stand_for_others(string text, string? state, string shown, string complaint)
    {
        // The player's name contains both kinds of brackets. They come out as ≪≫ and 〈〉, so a name
        // cannot set off further replacements.
        UserDataUseCaseFactory.Create().Get().InternalUpdate(new() { UserName = "《主人公》＜ミオ＞" });
        var words = Ready(new ADVMessageParameterManager(), ("replace_text_table", "国：《燈》の国\n燈：燈\n輪：《輪》"),
            ("character_nickname_data", "カガリ：ミオ：《燈》のミオ\nカガリ（王）：ミオ：臣下\nカガリ（通常）：ミオ：ちがう"), ("character_speaker_name_data", "声：？？？"));
        if (state != null) words.SetCurrentSpeaker(new() { CharacterName = "カガリ", StateName = state });
        Assert.Equal(shown, words.ConvertMessage(text));
        Assert.Equal(complaint, string.Join(" / ", _scripts.Complaints));
        // Only 声 has a speaker name in the table; the others come back unchanged, even 燈, which is
        // a word to replace in messages.
        Assert.Equal(("？？？", "燈", "ミオ"), (words.ConvertSpeakerName("声"), words.ConvertSpeakerName("燈"), words.ConvertSpeakerName("ミオ")));
    }

    [Fact]
    public void A_word_that_holds_itself_twice_ends_in_a_complaint()
    {
        // Each pass would double the text, from two words to four to eight, so the loop has to be
        // broken off. The complaint names the text as it was given.
        var words = Ready(new ADVMessageParameterManager(), ("replace_text_table", "輪：《輪》《輪》"));
        words.ConvertMessage("《輪》《輪》");
        Assert.Equal(["文字列置換の無限ループ:《(.*?)》:《輪》《輪》"], _scripts.Complaints);
    }

    [Fact]
    public void Tables_name_backgrounds_colours_effects_and_voices()
    {
        // Blanks in a name are dropped, so 市 場 is found as 市場. Its path is resolved below
        // Background and the 10 becomes the x of its offset. A path that is not in the table is
        // used as it stands, while the unknown name 森 gives null. An empty or unknown transition
        // is None.
        var backgrounds = Ready(new ADVBackgroundTable(), ("background_table", "市 場：a/../b：10\n港：c"), ("background_transition_name_table", "暗転：2"));
        Assert.Equal(new("Background/b", new(10, 0)), backgrounds.ToResourceInfo("市場"));
        Assert.Equal(new("d/../e"), backgrounds.ToResourceInfo("d/../e"));
        Assert.Null(backgrounds.ToResourceInfo("森"));
        Assert.Equal((TransitionType.BlackOut, TransitionType.None, TransitionType.None),
            (backgrounds.GetTransitionType("暗転"), backgrounds.GetTransitionType(""), backgrounds.GetTransitionType("明転")));

        // A colour can be a name from the table or a code. 藍 has no readable code: it turns black
        // and is complained of when asked for, not when loaded.
        var colors = Ready(new ADVColorTable(), ("color_table", "朱：#F00\n藍：藍"));
        Assert.Equal((new Color(1, 0, 0), new Color(0, 1, 0), Color.Black), (colors.ToColor("朱"), colors.ToColor("#00FF00"), colors.ToColor("藍")));
        Assert.Equal(["ColorNameが正しくありません:藍"], _scripts.Complaints);

        // Empty entries among the options are passed over, and an option not named, here
        // WaitFinish, stays false.
        var effects = Ready(new ADVScreenEffectManager(), ("effect_table", "手 紙：Prefab：2：,Hold,,WaitClick：letter\n回想：Shader：0：：memory"));
        var letter = effects.GetSettings("手紙")!;
        Assert.Equal(("letter", 2, true, false, true), (letter.FileName, letter.LayerId, letter.Hold, letter.WaitFinish, letter.WaitClick));
        Assert.Equal(ADVScreenEffectManager.EffectType.Shader, effects.GetSettings("回想")!.EffectType);

        _scripts.Files["ADVSettings/sound_general_voice_table_v2.txt"] = "# *\n001：あいさつ\n#甲＆乙\n@Inherit：*\n@状態=王：{0}_king\n002：笑 い\n#乙\n003：歌";
        var voices = new ADVGeneralVoiceTable();
        // This table takes no provider and so cannot go through Ready; it finds its file through
        // the loader that Scripts has set.
        GameLoop.Run(voices.InitializeAsync());
        Assert.Equal(["voice_-0001/voice_-0001_002_king", "voice_-0001/voice_-0001_002"],
            voices.GetFileNames(new() { CharacterName = "乙", StateName = "王" }, "笑い")!);
        Assert.Equal(["voice_-0001/voice_-0001_003"], voices.GetFileNames(new() { CharacterName = "甲" }, "歌")!);
        Assert.Equal(["voice_-0001/voice_-0001_001"], voices.GetFileNames(new() { CharacterName = "だれか" }, "あいさつ")!);
        Assert.Null(voices.GetFileNames(new() { CharacterName = "だれか" }, "歌"));
    }

    /// <summary>
    /// And of nothing is true, Or of nothing false. Between includes both ends, and Random leaves
    /// out its upper end, so Random(1) can only be 0. The times have no blank between day and hour,
    /// as formulas lose their blanks. For the unknown card 99 the dress falls back to 通常, but the
    /// name has no value.
    /// </summary>
    [Theory]
    [InlineData("And()", "1")]
    [InlineData("Or()", "0")]
    [InlineData("Or(0,1)", "1")]
    [InlineData("Not(2)", "1")]
    [InlineData("Between(5,5,5)", "1")]
    [InlineData("Between(6,1,5)", "0")]
    [InlineData("Random(1)", "0")]
    [InlineData("Random()", null)]
    [InlineData("StartsWith(\"カガリ\",\"カ\")", "1")]
    [InlineData("EndsWith(\"カガリ\",\"カ\")", "0")]
    [InlineData("CompareTime(\"2024/04/1000:00:00\",\"2024/04/0923:59:59\")", "1")]
    [InlineData("CompareVersion(\"0.9\")", "1")]
    [InlineData("GetBattleUnitCardId(1)", "0")]
    [InlineData("GetLastBattleActionIndex()", "0")]
    [InlineData("GetDressNameFromCardId(99)", "通常")]
    [InlineData("GetCharaNameFromCardId(99)", null)]
    [InlineData("CheckEventOngoing(99)", "0")]
    public void Formulas_can_ask_the_game(string call, string? answer)
    {
        _scripts.Provider.Set(new ADVFunctionDefines());
        var variables = new ADVVariableManager();
        // A fresh provider holds only the functions of the game, so Join and Fail of Scripts play
        // no part.
        var functions = new ADVProvider(_scripts.Provider.RootObject, new(), null);
        functions.Set(new ADVFunctionDefines());
        GameLoop.Run(variables.InitializeAsync(functions));
        // The answer is read by way of an assignment to %a, which has no value when the function
        // gives none.
        GameLoop.Run(variables.EvaluateAsync(ADVVariableManager.AssignFormula.Parse($"%a={call}")!));
        Assert.Equal(answer, variables.GetVariableValue("%a"));
    }

    [Fact]
    public void A_refused_question_is_asked_again_until_the_story_is_left()
    {
        using var story = new CancellationTokenSource();
        // The first two questions are refused and the third is answered. A refusal is an
        // OperationCanceledException while the story itself goes on, so it must lead to a new
        // question and not to the end.
        var questions = new Refusing { IsAsked = count => count < 3 ? throw new OperationCanceledException() : "1" };
        var variables = new ADVVariableManager();
        var functions = new ADVProvider(_scripts.Provider.RootObject, new(), null);
        functions.Set(questions);
        GameLoop.Run(variables.InitializeAsync(functions));
        var isOpen = ADVVariableManager.CondFormula.Parse("IsOpen()=1");
        var answer = variables.EvaluateAsync(isOpen, story.Token);
        GameLoop.Run(answer);
        Assert.True(answer.Result);

        // The count goes on from 3: question 4 is refused and asked again, and during question 5
        // the story is left. Now the same exception has to come out, and no sixth question may
        // follow.
        questions.IsAsked = count =>
        {
            if (count == 5) story.Cancel();
            throw new OperationCanceledException();
        };
        Assert.ThrowsAny<OperationCanceledException>(() => GameLoop.Run(variables.EvaluateAsync(isOpen, story.Token)));
        Assert.Equal(5, questions.Count);
    }

    sealed class Refusing : IADVFunctionResolver
    {
        public int Count;
        public required Func<int, string> IsAsked;

        /// <summary>
        /// Counts before asking, so the first question is number 1, whatever function is named.
        /// </summary>
        public ADVVariableManager.Function GetFunction(string funcName) => _ => Task.FromResult<string?>(IsAsked(++Count));
    }

    /// <summary>
    /// The right beginning is not enough where a number has to follow: 30 is accepted behind
    /// TUTORIAL_PROGRESS_TO_, 3A is not.
    /// </summary>
    [Theory]
    [InlineData("GAME", false)]
    [InlineData("INNER_LINK_HOME", true)]
    [InlineData("FIX_BATTLE_SPEED", true)]
    [InlineData("TUTORIAL_PROGRESS_TO_30", true)]
    [InlineData("TUTORIAL_PROGRESS_TO_3A", false)]
    [InlineData("WAIT_FOR_SCENE_LOADING_2", false)]
    public void Scripts_are_found_by_how_their_names_begin(string name, bool isKnown) =>
        Assert.Equal(isKnown, new DefaultScriptExecutor().GetExecutor(name) != null);

    sealed class Figure : ADVCharacterViewBase
    {
        public override Task InitializeAsync(ADVCharacterParam characterParam) => Task.CompletedTask;
    }

    [Fact]
    public void Figures_make_room_for_one_another()
    {
        var places = new ADVAutoPositionManager();
        var moves = new List<string>();
        // 3_2 is the second of three places. When the number of figures grows, those already there
        // leave first and then all get places in the new division.
        Assert.Equal("Aは1_1", Enter("A"));
        Assert.Equal("A去る、Aは2_1、Bは2_2", Enter("B"));
        Assert.Equal("A去る、B去る、Aは3_1、Bは3_2、Cは3_3", Enter("C"));
        // Hiding a figure moves nobody; its place is only given away when the next one enters.
        // With D there are three again, so B and C stay where they are.
        Leave("A");
        Assert.Equal("Dは3_1", Enter("D")); // in the free place
        Leave("D");
        Leave("B");
        // Only C was left, so two places are needed: C has to leave and comes back as the first of
        // two.
        Assert.Equal("C去る、Eは2_2、Cは2_1", Enter("E"));
        places.SetAutoPositionType("左寄せ");
        // Both must leave, but in either order, so the text is brought into one order before it is
        // compared.
        Assert.StartsWith("C去る、E去る", Enter("F").Replace("E去る、C去る", "C去る、E去る"));
        Assert.Equal("自動配置（左寄せ）3_2", places.ToPositionName(2, 3));

        string Enter(string name)
        {
            // Each call reports only its own moves.
            moves.Clear();
            places.AddTarget(new SceneObject(name, _scripts.Provider.RootObject.Transform, ui: true).AddComponent<Figure>());
            // Cuts off the name of the arrangement up to ）. Without that sign IndexOf gives -1,
            // and the position is kept whole.
            GameLoop.Run(places.ReplaceAsync(_scripts.Provider, (_, view, _) => Note($"{view.Object.Name}去る"),
                (_, view, position, _, _) => Note($"{view.Object.Name}は{position[(position.IndexOf('）') + 1)..]}"), default));
            return string.Join('、', moves);
        }

        void Leave(string name) => _scripts.Provider.RootObject.Transform.Find(name)!.GetComponent<Figure>()!.Hide();

        Task Note(string move)
        {
            moves.Add(move);
            return Task.CompletedTask;
        }
    }
}
