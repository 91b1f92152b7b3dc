/*
 * Checks rays against a scaled box collider and the conversion of directions under a turned
 * parent, with results that can be worked out by hand.
 */
namespace Tests;

public class GeometryTests
{
    /// <summary>
    /// Size 1, 2, 4 times scale 2, 2, 1 gives half sides of 1, 2, 2. The first ray meets z = -2
    /// after 8 units, so a limit of 7 is too short. The last meets x = 1 after 9.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -10, 0, 0, 1, 20, "0 0 -2")]
    [InlineData(0, 0, -10, 0, 0, 1, 7, "")] // too far
    [InlineData(0, 0, 0, 0, 0, 1, 20, "")] // begins inside
    [InlineData(3, 0, -10, 0, 0, 1, 20, "")] // passes by
    [InlineData(10, 1, 0, -1, 0, 0, 20, "1 1 0")]
    public void A_ray_meets_the_surface_of_a_box(float x, float y, float z, float toX, float toY, float toZ, float atMost, string expected)
    {
        GameLoop.Start();
        var box = new SceneObject("box").AddComponent<BoxCollider>();
        (box.Size, box.Transform.LocalScale) = (new(1, 2, 4), new(2, 2, 1));
        var ray = new Ray(new(x, y, z), new(toX, toY, toZ));
        var isMet = box.IsMetBy(ray, atMost, out var point);
        Assert.Equal(expected, isMet ? $"{point.X} {point.Y} {point.Z}" : "");
        Assert.Equal(isMet, BoxCollider.IsAnyMetBy(ray, atMost, layer: 0, out _));
        Assert.False(BoxCollider.IsAnyMetBy(ray, atMost, layer: 5, out _));
    }

    [Fact]
    public void Directions_go_both_ways_and_the_right_side_can_be_turned_anywhere()
    {
        GameLoop.Start();
        var parent = new SceneObject("parent");
        // With the parent turned, local and world directions differ, so mixing them up would show.
        parent.Transform.LocalAngles = new(0, 90, 0);
        var child = new SceneObject("child", parent.Transform).Transform;
        // The second direction is exactly opposite to the X axis, where a shortest turn has no
        // single axis.
        foreach (var way in new Vector3[] { new(0, 1, 0), new(-1, 0, 0), Vector3.Normalize(new(1, 2, 3)) })
        {
            child.Right = way;
            Assert.True(Vector3.Distance(way, child.Right) < 1e-4f, $"{way} became {child.Right}");
            Assert.True(Vector3.Distance(Vector3.UnitX, child.DirectionToLocal(way)) < 1e-4f);
        }
        Assert.Equal(4, new Ray(new(0, 4, 0), -Vector3.UnitY).To(new Plane(Vector3.UnitY, 0)));
    }
}
