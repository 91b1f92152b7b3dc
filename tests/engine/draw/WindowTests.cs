using System.Runtime.CompilerServices;

namespace Tests;

public class WindowTests
{
    [Fact]
    public void An_unseen_window_draws_the_same_picture_and_survives_forgotten_targets()
    {
        var stage = new Stage();
        Stage.Field(stage.Root, "#F00", 0, 0, 50, 100);
        Stage.Field(stage.Root, "#00F", 50, 0, 50, 100);
        var inMemory = Stage.Letters([(25, 50), (75, 50)]);
        Window.Open("test", 100, 100, unseen: true);
        try
        {
            Assert.Equal(inMemory, Stage.Letters([(25, 50), (75, 50)]));
            MakeAndForget();
            for (var i = 0; i < 200; i++)
            {
                if (i % 50 == 0)
                {
                    GC.Collect();
                    GC.WaitForPendingFinalizers();
                }
                Surfaces.Tidy();
            }
            Assert.Equal(inMemory, Stage.Letters([(25, 50), (75, 50)]));
        }
        finally { Window.Close(); }

        [MethodImpl(MethodImplOptions.NoInlining)]
        static void MakeAndForget()
        {
            for (var i = 0; i < 20; i++) _ = new RenderTarget(50 + i, 50).Image;
        }
    }
}
