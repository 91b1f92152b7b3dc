namespace Vintrel.Helpers;

public static class GraphicsHelper
{
    /// <summary>Fills a render target anew with a texture that goes through a material.</summary>
    public static void Blit(Texture src, RenderTarget dest, Material material)
    {
        dest.Clear();
        dest.Draw(src, material);
    }
}
