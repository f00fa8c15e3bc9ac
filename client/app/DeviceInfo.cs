namespace Vorlan;

/// <summary>The model of a phone or tablet; on a desktop it stays unknown.</summary>
public static class DeviceInfo
{
    public static DeviceModel generation = DeviceModel.Unknown;
}

public enum DeviceModel
{
    Unknown,
    iPhone,
    iPhone3G,
    iPhone3GS,
    iPodTouch1Gen,
    iPodTouch2Gen,
    iPodTouch3Gen,
    iPad1Gen,
    iPhone4,
    iPodTouch4Gen,
    iPad2Gen,
    iPhone4S,
    iPad3Gen,
    iPhone5,
    iPodTouch5Gen,
    iPadMini1Gen,
    iPad4Gen,
    iPhoneUnknown,
    iPadUnknown,
    iPodTouchUnknown,
}
