namespace Orvane.VO;

/// <summary>
/// Marks a field where "not sent" must differ from "sent empty": a nested record or list that the document lacks stays null,
/// and an optional number binds, null when it is absent.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AbsentIsNullAttribute : Attribute;
