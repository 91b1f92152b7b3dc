/*
 * Checks where a sprite's object is moved and how far it is scaled so that a chosen focus point of
 * the picture lies on the origin, with blending between two targets, extra settings and an offset.
 */
using System.Reflection;
using Kelm.Presentation.UIParts;

namespace Tests;

public class FocusPointTests
{
    static readonly Sprite s_picture = new(new Texture(1000, 2000));

    /// <summary>
    /// The picture measures 10 by 20 units. Focus (0.25, 0.75) lies (-2.5, 5) from the centre,
    /// scale 2 makes that (-5, 10), and the object moves the opposite way to (5, -10). Weight 0
    /// means the first target and 1 the second, separately for x, y and scale.
    /// </summary>
    [Theory]
    [InlineData("", 5, -10, 2)]
    [InlineData("_pointWeight='1 1' _scaleWeight='1'", 0, 0, 1)]
    [InlineData("_pointWeight='0.5 0'", 2.5f, -10, 2)]
    [InlineData("_extraSettingType='ExtraSetting2'", -15, 0, 3)]
    [InlineData("_extraSettingType='ExtraSetting1' _offsetPoint='1 2 3'", 6, -8, 2)]
    public void The_point_that_matters_comes_to_lie_on_the_object(string applier, float x, float y, float scale)
    {
        GameLoop.Start();
        var settings = new SpriteFocusPointSettings();
        Set("_focusPoint1", Setting(0.25f, 0.75f, 2));
        // ExtraSetting1 is left out on purpose of the last row: it falls back to _focusPoint1, and
        // the offset turns (5, -10) into (6, -8).
        Set("_extraSettings", new Dictionary<SpriteFocusExtraSettingType, SpriteFocusPointSettings.FocusSetting>
        {
            [SpriteFocusExtraSettingType.ExtraSetting2] = Setting(1, 0.5f, 3),
        });
        var o = SceneFiles.Read("test.xml",
            $"<Object World='true'><SpriteRenderer/><SpriteFocusPointApplier _focusTarget1='FocusPoint1' _focusTarget2='MiddleCenter' {applier}/></Object>")[0];
        var renderer = o.GetComponent<SpriteRenderer>()!;
        // The second run must give the same result, so a position or scale that builds on the
        // previous one would fail here.
        for (var i = 0; i < 2; i++) SpriteFocusPointApplierHelper.Apply(renderer, new(s_picture, settings));
        Assert.Equal((new(x, y), scale), (new Vector2(o.Transform.LocalPosition.X, o.Transform.LocalPosition.Y), o.Transform.LocalScale.X));
        Assert.Same(s_picture, renderer.Sprite);

        void Set(string field, object value) =>
            typeof(SpriteFocusPointSettings).GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(settings, value);
    }

    static SpriteFocusPointSettings.FocusSetting Setting(float x, float y, float scale)
    {
        var setting = new SpriteFocusPointSettings.FocusSetting();
        setting.SetPointX(x);
        setting.SetPointY(y);
        setting.SetScale(scale);
        return setting;
    }
}
