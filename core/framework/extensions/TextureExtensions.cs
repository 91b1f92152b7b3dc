namespace Vintrel.Extensions;

public static class TextureExtensions
{
    public static Sprite ToSprite(this Texture texture, Area? rect = null, Vector4? border = null, Vector2? pivot = null) =>
        new(texture, rect, pivot, border ?? default);

    /// <summary>Makes the picture smaller or larger. It must be at least two pixels wide and high.</summary>
    public static void Resize(this Texture texture, float rate)
    {
        int width = (int)(rate * texture.Width), height = (int)(rate * texture.Height);
        var source = texture.GetPixels();
        var row = texture.Width;
        float stepX = 1 / (width / (texture.Width - 1f)), stepY = 1 / (height / (texture.Height - 1f));
        var target = new Color[width * height];
        for (var y = 0; y < height; y++)
        {
            var fromY = (int)(y * stepY);
            for (var x = 0; x < width; x++)
            {
                var fromX = (int)(x * stepX);
                var at = fromY * row + fromX;
                var below = Color.Lerp(source[at], source[at + 1], x * stepX - fromX);
                var above = Color.Lerp(source[at + row], source[at + row + 1], x * stepX - fromX);
                target[y * width + x] = Color.Lerp(below, above, y * stepY - fromY);
            }
        }
        texture.SetPixels(width, height, target);
    }

    /// <summary>A copy in main memory.</summary>
    public static Texture ToTexture(this RenderTarget renderTexture) => renderTexture.Copy();

    public static void SaveFile(this Texture texture, string path) => Folders.WriteWhole(path, texture.ToPng());
}
