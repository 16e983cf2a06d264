namespace Orvane.VO;

/// <summary>A record that the server identifies by a number. Two of them are equal when their ids are.</summary>
public class BaseVO : IEquatable<BaseVO>
{
    public int id;

    public bool IsPersisted => id > 0;

    public string json => RecordBinder.Write(this);

    public static bool operator ==(BaseVO? left, BaseVO? right) =>
        ReferenceEquals(left, right) || (left is not null && right is not null && left.id == right.id);

    public static bool operator !=(BaseVO? left, BaseVO? right) => !(left == right);

    public bool Equals(BaseVO? other) => other is not null && other.id == id;

    /// <summary>Stricter than <c>==</c>: records of different classes are never equal.</summary>
    public override bool Equals(object? other) => other is BaseVO record && record.GetType() == GetType() && record.id == id;

    public override int GetHashCode() => id;
}
