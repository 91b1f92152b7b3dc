using Vintrel.ADV;
using Vintrel.ADV.Parser;

namespace Tests;

public sealed class ScriptTests : IDisposable
{
    readonly Scripts _scripts = new();

    public void Dispose()
    {
        // Macros are kept statically and not in _scripts, so they would reach the next test if no
        // empty table took their place.
        ADVCommandResolver.SetupMacroResolver(new Dictionary<string, ADVCommandResolver.MacroDelegate>());
        _scripts.Dispose();
    }

    [Fact]
    public void Pieces_know_their_line_and_column()
    {
        // The first line gets the number handed in, 10. A line break is a piece of its own, after
        // which the line goes up by one and the column starts at 0 again. ［x］ has no ： and stays
        // part of the text, while ［x：1］ is cut out as a command.
        var texts = ADVSeparatedText.Create("いち\r\nに　［x］ \n［x：1］  a", 10);
        Assert.Equal([("いち", 10, 0), ("\n", 10, 3), ("に　［x］ ", 11, 0), ("\n", 11, 7), ("［x：1］", 12, 0), ("  ", 12, 5), ("a", 12, 8)],
            texts.Select(static x => (x.Text, x.Line, x.Word)));
    }

    [Theory]
    [InlineData("いち\nに\n\nさん", "いち\nに / さん")]
    [InlineData("いち\n［待：0］\nに", "いち / に")]
    [InlineData("いち\n; 覚え書き\nに\n   \nさん", "いち / に / さん")]
    [InlineData("  いち\n　に", "いち\n　に")]
    [InlineData("いち［待：1］", "いち［待：1］")]
    [InlineData("［@If：］\nいち\n［@End：］\nに\n［@End：］\nさん", "いち / に")]
    public void Lines_become_pages(string lines, string pages) => Assert.Equal(pages, _scripts.Play(lines));

    [Theory]
    [InlineData("［ 待　： 0.5 ］", "")]
    [InlineData("［移動：A、速さ：2］", "「移動」にて不明なパラメータがあります：速さ：［移動：A、速さ：2］")]
    [InlineData("［拡大縮小：A、倍率：2］", "「拡大縮小」にて必須パラメータ「時間」が存在しません：［拡大縮小：A、倍率：2］ / [test:Main(2:0)]:［拡大縮小：A、倍率：2］\n必須パラメータ不足")]
    [InlineData("［画像作成：A、画像作成：B］", "「画像作成」にて必須パラメータ「画像名」が存在しません：［画像作成：A、画像作成：B］ / [test:Main(2:0)]:［画像作成：A、画像作成：B］\n必須パラメータ不足")]
    [InlineData("［@End：x］", "[test:Main(2:0)]:［@End：x］\nコマンドが見つかりません：@End")]
    [InlineData("［待：1", "[test:Main(2:0)]:［待：1\nフォーマットエラー")]
    [InlineData("［待］", "[test:Main(2:0)]:［待］\nコマンド名の後に「：」がありません")]
    [InlineData("// あとで", "コメント : // あとで")]
    public void A_slip_is_told_with_its_place(string line, string complaint)
    {
        // The script is only loaded, never played: slips are found while reading. A missing
        // parameter is told twice, once by the command and once with its place.
        _scripts.Load(line);
        Assert.Equal(complaint, string.Join(" / ", _scripts.Complaints));
    }

    [Fact]
    public void Scenes_come_from_all_files_that_a_story_names()
    {
        _scripts.Files["ScenarioData/main/1.txt"] =
            "(@include ./near, far @) (@replace new @) (@include_script data @)\n{ Main\n［@Call：Near］\n［@Call：Far］\n［@Call：Old］\n}\n{ Old\nふるい\n}\n{Wrong }";
        _scripts.Files["ScenarioData/main/near.txt"] = "{ Near\nとなり\n}\n{ Main\nちがう\n}";
        _scripts.Files["ScenarioData/far.txt"] = "{ Far\nとおく\n}";
        _scripts.Files["ScenarioData/new.txt"] = "{ Old\nあたらしい\n}";
        _scripts.Files["ScenarioData/data.txt"] = "-- GUIDE\n// note\n{\"a\": 1}\n\n}";
        var player = _scripts.Provider.Player;
        GameLoop.Run(player.LoadFileAsync("main/1", readExternalFiles: true));
        GameLoop.Run(player.PlaySceneAsync("Main", _scripts.Args, notFoundError: true));
        Assert.Equal(["となり", "とおく", "あたらしい"], _scripts.Told);
        Assert.Equal(["シーン名が重複しています:main/1 => main/./near:Main"], _scripts.Complaints);
        // The // line and the empty line are dropped, and each line kept ends with \n.
        Assert.Equal("{\"a\": 1}\n}\n", player.GetScriptData("GUIDE"));
        // Main's own commands come first, then those of the scenes it calls, each with the file
        // and line it was written in.
        Assert.Equal([("main/1:Main", 3), ("main/1:Main", 4), ("main/1:Main", 5), ("main/./near:Near", 2), ("/far:Far", 2), ("/new:Old", 2)],
            player.GetCommandListWithCall("Main").Select(static x => (x.Place.Scene!, x.Place.Line)));
    }

    [Theory]
    [InlineData("［@SetParam：%a=5］［@SetParam：%a-7］\n［%a］", "-2")]
    [InlineData("［@SetParam：%a=\"も も\"］［@SetParam：%a=1、IfNotDefined：1］\nか［%a］［%b］", "かもも［%b］")]
    [InlineData("［@SetParam：%a=3］\n［@If：%a>10］\nいち\n［@Else：%a>=3］\nに\n［@If：］\nさん\n［@Else：］\nよん\n［@End：］\n［@Else：］\nご\n［@End：］", "に / さん")]
    [InlineData("［@If：%x=%y］\nおなじ\n［@End：］", "おなじ")]
    [InlineData("［@SetParam：%a=2］［@SetParam：%b=Join(%a,,\"い\")］\nは［%b］", "は2+い")]
    [InlineData("［@If：Fail()=1］\nいち\n［@Else：］\nに\n［@End：］", "に")]
    [InlineData("［@SetParam：%t=\"待\"］\n@Lazy［%t］：0\nいち", "いち")]
    public void Variables_decide(string lines, string pages) => Assert.Equal(pages, _scripts.Play(lines));

    [Fact]
    public void The_player_takes_one_choice_and_the_story_goes_on_behind_them()
    {
        _scripts.Choice = "右、かな";
        _scripts.Provider.Status.SkipMode.Set(true);
        Assert.Equal("→右、かな / みぎ / おわり", _scripts.Play("［@SetSelect：］\nここは読まれない\n［@Selection：左］\nひだり\n［@Selection：右、かな、表情：笑顔］\nみぎ\n［@End：］\nおわり"));
        Assert.False(_scripts.Provider.Status.IsSkipMode);
    }

    [Fact]
    public void Strands_run_side_by_side()
    {
        _scripts.Load("［@Parallel：］\n［待：2］\n［@Sequence：］\n［待：1］\n［待：2］\n［@End：］\n［@End：］");
        var start = Time.Now;
        GameLoop.Run(_scripts.Provider.Player.PlaySceneAsync("Main", _scripts.Args, notFoundError: true));
        // The strand of 1 and 2 seconds outlasts the one of 2, so the whole takes 3 seconds and
        // not 5.
        Assert.Equal(3, Time.Now - start, 0.1);
    }

    [Fact]
    public void A_macro_stands_for_its_lines_and_one_without_end_is_a_slip()
    {
        // ${挨拶} takes the value behind the command's own name, ${だれ} that of the named parameter.
        // The second macro yields itself twice and would never come to an end.
        ADVCommandResolver.SetupMacroResolver(new Dictionary<string, ADVCommandResolver.MacroDelegate>
        {
            ["挨拶"] = Kelm.ADV.ADVGlobalInitializer.CreateMacroResolver("［@If：］\n${挨拶}、${だれ}\n［@End：］"),
            ["鏡"] = static _ => "［鏡：］\n［鏡：］",
        });
        Assert.Equal("まえ / やあ、カガリ / あと", _scripts.Play("まえ\n［挨拶：やあ、だれ：カガリ］\nあと"));
        // Play returns all that was told so far, so the pages of the first script have to go.
        _scripts.Told.Clear();
        Assert.Equal("［鏡：］", _scripts.Play("［鏡：］"));
        Assert.Equal(["[test:Main(2:0)]:［鏡：］\nマクロが終わりなく入れ子になっています"], _scripts.Complaints);
    }

    [Fact]
    public void A_scene_that_calls_itself_for_ever_fails()
    {
        _scripts.Load("［@Call：Main］");
        var playing = _scripts.Provider.Player.PlaySceneAsync("Main", _scripts.Args, notFoundError: true);
        // No frame has run since the start, so the endless call must already have failed inside
        // PlaySceneAsync; otherwise Exception would be null here.
        Assert.IsType<InvalidOperationException>(playing.Exception!.InnerException);
    }

    [Fact]
    public void Commands_behind_a_line_begin_when_the_typing_has_come_so_far()
    {
        var box = new SceneObject("箱", _scripts.Provider.RootObject.Transform, ui: true).AddComponent<ADVViewObjectPlain>();
        _scripts.Views.Add("箱", box);
        _scripts.Reading = 10; // each character takes 0.2 s
        // The commands of a line begin when the typing reaches that line. The first move therefore
        // happens at once, the second after six characters, at 1.2 s, which is why the test looks
        // at 1.1 s and again at 1.3 s.
        _scripts.Load("いちにさんよ＠［移動：箱、To：1：0］\nご＠［移動：箱、To：2：0］＠［待：1］\nろく＠［移動：箱、To：9：0、時間：5］");
        var playing = _scripts.Provider.Player.PlaySceneAsync("Main", _scripts.Args, notFoundError: true);
        Assert.Equal(1, box.Position.X);
        GameLoop.Run(Wait.Seconds(1.1));
        Assert.Equal(1, box.Position.X);
        GameLoop.Run(Wait.Seconds(0.2));
        Assert.Equal(2, box.Position.X);
        // Skipping brings on the move of the third line, but it still takes its own 5 seconds:
        // shortly afterwards the box is on its way from 2 to 9.
        _scripts.Skip();
        GameLoop.Run(Wait.Seconds(0.1));
        Assert.InRange(box.Position.X, 2.01f, 4);
        GameLoop.Run(playing);
        Assert.Equal(9, box.Position.X);
        Assert.Equal(["いちにさんよ\nご\nろく"], _scripts.Told);
    }

    [Fact]
    public void Who_skips_a_page_finds_the_stage_as_if_he_had_read_it()
    {
        var box = new SceneObject("箱", _scripts.Provider.RootObject.Transform, ui: true).AddComponent<ADVViewObjectPlain>();
        _scripts.Views.Add("箱", box);
        _scripts.Reading = 0.1f;
        // The page is gone after 0.1 s, long before a move of 5 s is done, yet the end must be
        // that of the last commands. * keeps the x, a missing y keeps the y: *:3 gives the 3 and
        // To：7 the 7. The wait below would reveal an older move still running.
        _scripts.Play("いちにさん＠［移動：箱、To：1：0、時間：5］\nに＠［移動：箱、To：2：0、時間：5］\nさん＠［移動：箱、To：*：3］\n［移動：箱、To：7］");
        GameLoop.Run(Wait.Seconds(5));
        Assert.Equal(new(7, 3), box.Position);
    }

    [Fact]
    public void Nothing_begins_any_more_when_the_story_is_left()
    {
        var box = new SceneObject("箱", _scripts.Provider.RootObject.Transform, ui: true).AddComponent<ADVViewObjectPlain>();
        _scripts.Views.Add("箱", box);
        _scripts.Reading = 10;
        _scripts.Load("いち＠［シェイク：箱、大きさ：20、時間：1、ループ：1］\nに＠［移動：箱、To：5：0］");
        var playing = _scripts.Provider.Player.PlaySceneAsync("Main", _scripts.Args, notFoundError: true);
        GameLoop.Run(Wait.Seconds(0.1));
        Assert.NotEqual(Vector3.Zero, box.RectTransform.LocalPosition);
        // At 0.1 s the shaking has begun, but the typing has not reached the second line, due at
        // 0.4 s. Leaving must put the box back to zero, and the move to 5 must not follow in the 3
        // seconds after.
        _scripts.Exit.Cancel();
        GameLoop.Run(Wait.Seconds(3));
        Assert.True(playing.IsCanceled);
        Assert.Equal(Vector3.Zero, box.RectTransform.LocalPosition);
    }
}
