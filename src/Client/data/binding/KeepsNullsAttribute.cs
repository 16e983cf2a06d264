namespace Orvane.VO;

/// <summary>Marks a list of records in which places count: what is null in the document is null in the list, and not left out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeepsNullsAttribute : Attribute;
