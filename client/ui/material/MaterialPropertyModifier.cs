/// <summary>Gives the material of the graphic beside it values of its own, which a clip can move.</summary>
public abstract class MaterialPropertyModifier : Component, IMaterialModifier
{
    Material? _mtr;

    Graphic? Graphic => field.OrNull() ?? (field = GetComponent<Graphic>());

    /// <summary>Without these the shader is another one, and its material is left alone.</summary>
    protected abstract string[] NeededProperties { get; }

    protected abstract void Write(Material material);

    public Material GetModifiedMaterial(Material baseMaterial)
    {
        if (!IsActive || Graphic == null || !Array.TrueForAll(NeededProperties, baseMaterial.HasProperty)) return baseMaterial;
        _mtr ??= new(baseMaterial);
        _mtr.CopyPropertiesFrom(baseMaterial);
        Write(_mtr);
        return _mtr;
    }

    protected override void OnEnabled() => Graphic?.MaterialChanged();

    protected override void OnDisabled()
    {
        _mtr?.Unload();
        _mtr = null;
        Graphic?.MaterialChanged();
    }

    protected override void OnAnimated()
    {
        if (IsActive) Graphic?.MaterialChanged();
    }
}
