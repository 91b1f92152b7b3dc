namespace Vintrel.Extensions;

/// <summary>Changes some of the three numbers of a place, a size or a turn, and leaves the others.</summary>
public static partial class TransformExtensions
{
    public static void SetPositionX(this Transform t, float x) => t.Position = t.Position with { X = x };
    public static void AddPositionX(this Transform t, float x) => t.Position += new Vector3(x, 0, 0);
    public static void SetPositionY(this Transform t, float y) => t.Position = t.Position with { Y = y };
    public static void AddPositionY(this Transform t, float y) => t.Position += new Vector3(0, y, 0);
    public static void SetPositionZ(this Transform t, float z) => t.Position = t.Position with { Z = z };
    public static void AddPositionZ(this Transform t, float z) => t.Position += new Vector3(0, 0, z);
    public static void SetPositionXY(this Transform t, float x, float y) => t.Position = t.Position with { X = x, Y = y };
    public static void AddPositionXY(this Transform t, float x, float y) => t.Position += new Vector3(x, y, 0);
    public static void SetPositionYZ(this Transform t, float y, float z) => t.Position = t.Position with { Y = y, Z = z };
    public static void AddPositionYZ(this Transform t, float y, float z) => t.Position += new Vector3(0, y, z);
    public static void SetPositionXZ(this Transform t, float x, float z) => t.Position = t.Position with { X = x, Z = z };
    public static void AddPositionXZ(this Transform t, float x, float z) => t.Position += new Vector3(x, 0, z);

    public static void SetLocalPositionX(this Transform t, float x) => t.LocalPosition = t.LocalPosition with { X = x };
    public static void AddLocalPositionX(this Transform t, float x) => t.LocalPosition += new Vector3(x, 0, 0);
    public static void SetLocalPositionY(this Transform t, float y) => t.LocalPosition = t.LocalPosition with { Y = y };
    public static void AddLocalPositionY(this Transform t, float y) => t.LocalPosition += new Vector3(0, y, 0);
    public static void SetLocalPositionZ(this Transform t, float z) => t.LocalPosition = t.LocalPosition with { Z = z };
    public static void AddLocalPositionZ(this Transform t, float z) => t.LocalPosition += new Vector3(0, 0, z);
    public static void SetLocalPositionXY(this Transform t, float x, float y) => t.LocalPosition = t.LocalPosition with { X = x, Y = y };
    public static void AddLocalPositionXY(this Transform t, float x, float y) => t.LocalPosition += new Vector3(x, y, 0);
    public static void SetLocalPositionYZ(this Transform t, float y, float z) => t.LocalPosition = t.LocalPosition with { Y = y, Z = z };
    public static void AddLocalPositionYZ(this Transform t, float y, float z) => t.LocalPosition += new Vector3(0, y, z);
    public static void SetLocalPositionXZ(this Transform t, float x, float z) => t.LocalPosition = t.LocalPosition with { X = x, Z = z };
    public static void AddLocalPositionXZ(this Transform t, float x, float z) => t.LocalPosition += new Vector3(x, 0, z);

    public static void SetLocalScaleX(this Transform t, float x) => t.LocalScale = t.LocalScale with { X = x };
    public static void AddLocalScaleX(this Transform t, float x) => t.LocalScale += new Vector3(x, 0, 0);
    public static void SetLocalScaleY(this Transform t, float y) => t.LocalScale = t.LocalScale with { Y = y };
    public static void AddLocalScaleY(this Transform t, float y) => t.LocalScale += new Vector3(0, y, 0);
    public static void SetLocalScaleZ(this Transform t, float z) => t.LocalScale = t.LocalScale with { Z = z };
    public static void AddLocalScaleZ(this Transform t, float z) => t.LocalScale += new Vector3(0, 0, z);
    public static void SetLocalScaleXY(this Transform t, float x, float y) => t.LocalScale = t.LocalScale with { X = x, Y = y };
    public static void AddLocalScaleXY(this Transform t, float x, float y) => t.LocalScale += new Vector3(x, y, 0);
    public static void SetLocalScaleYZ(this Transform t, float y, float z) => t.LocalScale = t.LocalScale with { Y = y, Z = z };
    public static void AddLocalScaleYZ(this Transform t, float y, float z) => t.LocalScale += new Vector3(0, y, z);
    public static void SetLocalScaleXZ(this Transform t, float x, float z) => t.LocalScale = t.LocalScale with { X = x, Z = z };
    public static void AddLocalScaleXZ(this Transform t, float x, float z) => t.LocalScale += new Vector3(x, 0, z);

    public static void SetEulerAnglesX(this Transform t, float x) => t.Angles = t.Angles with { X = x };
    public static void AddEulerAnglesX(this Transform t, float x) => t.Angles += new Vector3(x, 0, 0);
    public static void SetEulerAnglesY(this Transform t, float y) => t.Angles = t.Angles with { Y = y };
    public static void AddEulerAnglesY(this Transform t, float y) => t.Angles += new Vector3(0, y, 0);
    public static void SetEulerAnglesZ(this Transform t, float z) => t.Angles = t.Angles with { Z = z };
    public static void AddEulerAnglesZ(this Transform t, float z) => t.Angles += new Vector3(0, 0, z);
    public static void SetEulerAnglesXY(this Transform t, float x, float y) => t.Angles = t.Angles with { X = x, Y = y };
    public static void AddEulerAnglesXY(this Transform t, float x, float y) => t.Angles += new Vector3(x, y, 0);
    public static void SetEulerAnglesYZ(this Transform t, float y, float z) => t.Angles = t.Angles with { Y = y, Z = z };
    public static void AddEulerAnglesYZ(this Transform t, float y, float z) => t.Angles += new Vector3(0, y, z);
    public static void SetEulerAnglesXZ(this Transform t, float x, float z) => t.Angles = t.Angles with { X = x, Z = z };
    public static void AddEulerAnglesXZ(this Transform t, float x, float z) => t.Angles += new Vector3(x, 0, z);

    public static void SetLocalEulerAnglesX(this Transform t, float x) => t.LocalAngles = t.LocalAngles with { X = x };
    public static void AddLocalEulerAnglesX(this Transform t, float x) => t.LocalAngles += new Vector3(x, 0, 0);
    public static void SetLocalEulerAnglesY(this Transform t, float y) => t.LocalAngles = t.LocalAngles with { Y = y };
    public static void AddLocalEulerAnglesY(this Transform t, float y) => t.LocalAngles += new Vector3(0, y, 0);
    public static void SetLocalEulerAnglesZ(this Transform t, float z) => t.LocalAngles = t.LocalAngles with { Z = z };
    public static void AddLocalEulerAnglesZ(this Transform t, float z) => t.LocalAngles += new Vector3(0, 0, z);
    public static void SetLocalEulerAnglesXY(this Transform t, float x, float y) => t.LocalAngles = t.LocalAngles with { X = x, Y = y };
    public static void AddLocalEulerAnglesXY(this Transform t, float x, float y) => t.LocalAngles += new Vector3(x, y, 0);
    public static void SetLocalEulerAnglesYZ(this Transform t, float y, float z) => t.LocalAngles = t.LocalAngles with { Y = y, Z = z };
    public static void AddLocalEulerAnglesYZ(this Transform t, float y, float z) => t.LocalAngles += new Vector3(0, y, z);
    public static void SetLocalEulerAnglesXZ(this Transform t, float x, float z) => t.LocalAngles = t.LocalAngles with { X = x, Z = z };
    public static void AddLocalEulerAnglesXZ(this Transform t, float x, float z) => t.LocalAngles += new Vector3(x, 0, z);
}
