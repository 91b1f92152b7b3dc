/*
 * Checks that the time to read a story grows in step with its length. LoadStory is its own asset
 * loader: Measure registers it, and the player's LoadFileAsync gets its text from LoadAsync, out
 * of memory and not from disk. Ten times the lines may take up to 12 times as long.
 */
using System.Text;
using Vintrel.ADV;

namespace Bench;

/// <summary>A story ten times as long takes ten times as long to read, and no more.</summary>
sealed class LoadStory : IBenchRow, IADVAssetLoader
{
    readonly string _long = Story(10_000), _short = Story(1_000);

    public string Name => "read a story of 10,000 lines, beside one of 1,000";

    public Figure Measure()
    {
        GameLoop.Start();
        ADVAssetLoader.SetLoader(this);
        ADVDebugLog.Invalid = true;
        return Figure.Times(() => Load(nameof(_long)), () => Load(nameof(_short)), 12);
    }

    /// <summary>
    /// The field's name serves as the path, so "_long" picks the long story and anything else the
    /// short one.
    /// </summary>
    public Task<T?> LoadAsync<T>(string path) where T : class => Task.FromResult((path.Contains(nameof(_long)) ? _long : _short) as T);

    static void Load(string name) => new ADVScenePlayer().LoadFileAsync(name, readExternalFiles: true).GetAwaiter().GetResult();

    /// <summary>Four scenes, with everything that stories are made of.</summary>
    static string Story(int lines)
    {
        const string Page = "［話者：カガリ＆ミオ、表情：笑顔］\n今宵の舞台、いちばん明るくしよう！\n歌う支度はできてる？＠［ジャンプ：カガリ、ジャンプ力：30、回数：1、時間：0.3］＠［シェイク：ミオ、大きさ：5、時間：0.2］\n\n"
            + "［@If：%回数>3］\n［背景：市場、演出：フェード、時間：1］\n［@Else：］\n［@SetParam：%回数+1］\n［@End：］\n; 覚え書き\n";
        var story = new StringBuilder();
        for (var scene = 0; scene < 4; scene++)
        {
            story.Append($"{{ Scene{scene}\n");
            // Page has 10 line ends, so 10,000 lines make 250 pages in each of the four scenes.
            for (var line = 0; line < lines / 4; line += Page.Count(static c => c == '\n')) story.Append(Page);
            story.Append("}\n");
        }
        return story.ToString();
    }
}
