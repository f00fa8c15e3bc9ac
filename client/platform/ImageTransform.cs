namespace Vorlan;

public static class ImageTransform
{
    public static Image makeBlendedImage(Image image, int layer, int imageId) => throw new NotImplementedException();
    public static void buildBlendedImages(short imageId, Image image) => throw new NotImplementedException();
    public static byte[]? encodePng(Image image) => throw new NotImplementedException();
}
