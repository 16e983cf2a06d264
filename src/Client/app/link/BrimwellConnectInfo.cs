using Orvane.Util;

namespace Scenes.BrimwellConnect;

/// <summary>What the link to the publisher's account keeps on this device.</summary>
public enum BrwlDataType
{
    UserID,

    /// <summary>Nothing is ever stored under it.</summary>
    UserPassword,
    AccessToken,
    IDToken,
    Nonce,
    FromTitle,
}

/// <summary>Under which key each value of the link is stored.</summary>
public static class BrimwellConnectInfo
{
    public static readonly Dictionary<BrwlDataType, string> dataTypeName = Enum.GetValues<BrwlDataType>()
        .ToDictionary(type => type, type => type.ToString());

    public static string GetDataTypeTODataString(BrwlDataType dataType)
    {
        if (dataTypeName.TryGetValue(dataType, out string? key))
            return key;
        Utils.Log("存在しないTypeが設定されています Type : " + dataType);
        return "";
    }
}
