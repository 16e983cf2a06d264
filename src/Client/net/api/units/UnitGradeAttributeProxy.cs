namespace Orvane.Proxy;

/// <summary>The rewards of the fighters' affection.</summary>
public partial class UnitGradeAttributeProxy : BaseProxy { }
