namespace Orvane.VO;

/// <summary>What a fighter does in the guardian: he raises a value, or keeps an element off.</summary>
public readonly record struct GuardianPost
{
    public StatusVO.KIND? Raises { get; private init; }

    public StatusVO.ATTR_REGIST_KIND? KeepsOff { get; private init; }

    public static implicit operator GuardianPost(StatusVO.KIND kind) => new() { Raises = kind };

    public static implicit operator GuardianPost(StatusVO.ATTR_REGIST_KIND kind) => new() { KeepsOff = kind };

    /// <summary>What whoever has it is called.</summary>
    public string Title =>
        Raises is { } value ? StatusVO.GetStatusGuardianRoleLabel(value)
        : KeepsOff is { } element ? StatusVO.GetAttrRegistGuardianRoleLabel(element)
        : "";
}
