/*
 * Checks that a material modifier hands out a changed copy for its own shader, passes other
 * materials through, and does nothing once disabled.
 */
namespace Tests;

public class MaterialModifierTests
{
    static Material Load(string shader) => new(Shader.Find(shader)!);

    [Fact]
    public void A_modifier_writes_into_a_copy_of_its_own_and_only_where_the_shader_fits()
    {
        var image = new Stage().Show("<Object><Image/><Kelm_transit_Alpha _Cutout='0.3'/></Object>");
        var modifier = image.GetComponent<MaterialPropertyModifier>()!;
        var (own, other) = (Load("Kelm/Unlit/transit_Alpha"), Load("Kelm/Unlit/aberration_2"));
        var modified = modifier.GetModifiedMaterial(own);
        // The given material may be shared, so it must keep its 0 while the copy carries 0.3.
        Assert.Equal((0.3f, 0), (modified.GetFloat("_Cutout"), own.GetFloat("_Cutout")));
        Assert.Same(other, modifier.GetModifiedMaterial(other));
        modifier.Enabled = false;
        // The variable still holds the reference; it equals null because disabling destroyed the
        // copy. Assert.Null would look at the bare reference instead.
        Assert.True(modified == null);
        Assert.Same(own, modifier.GetModifiedMaterial(own));
    }
}
