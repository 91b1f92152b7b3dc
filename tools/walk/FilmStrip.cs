namespace Walking;

/// <summary>Pictures of the screen, taken while something moves. In the end a few of them, evenly spread, lie on one sheet.</summary>
public sealed class FilmStrip
{
    /// <summary>More than this only cost memory: each second one is dropped then.</summary>
    const int Most = 48;

    readonly List<Texture> _pictures = [];
    int _step = 1, _frames;

    /// <summary>Takes a picture of every sixth frame, until the task has ended.</summary>
    public async Task WatchAsync(Task task)
    {
        while (!task.IsCompleted)
        {
            if (_frames++ % (6 * _step) == 0) Take();
            await Wait.EndOfFrame();
        }
        await task;
    }

    /// <param name="path">Where the sheet is written.</param>
    /// <param name="moments">How many pictures it shows.</param>
    /// <param name="columns">Side by side.</param>
    public void Write(string path, int moments = 6, int columns = 3)
    {
        if (_pictures.Count == 0) Take();
        var (size, rows) = (Screen.Size, (moments + columns - 1) / columns);
        var sheet = new SceneObject("FilmStrip", ui: true);
        sheet.AddComponent<Canvas>().Order = int.MaxValue;
        for (var i = 0; i < moments; i++)
        {
            var place = new SceneObject("Moment", sheet.Transform, ui: true);
            place.AddComponent<RawImage>().Texture = _pictures[i * (_pictures.Count - 1) / Math.Max(1, moments - 1)];
            (place.Rect.AnchorMin, place.Rect.AnchorMax) = (new(i % columns / (float)columns, 1 - (i / columns + 1) / (float)rows),
                new((i % columns + 1) / (float)columns, 1 - i / columns / (float)rows));
            place.Rect.SizeDelta = Vector2.Zero;
        }
        Screen.Resize((int)size.X * columns / 2, (int)size.Y * rows / 2);
        var picture = Screen.Capture();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, picture.ToPng());
        sheet.Destroy();
        Screen.Resize((int)size.X, (int)size.Y);
        foreach (var taken in _pictures) taken.Unload();
        picture.Unload();
        _pictures.Clear();
    }

    void Take()
    {
        _pictures.Add(Screen.Capture());
        if (_pictures.Count < Most) return;
        for (var i = _pictures.Count - 1; i > 0; i -= 2)
        {
            _pictures[i].Unload();
            _pictures.RemoveAt(i);
        }
        _step *= 2;
    }
}
