#include "Platform/Display/Filters.h"

void GlowFilter::Construct(QColor color, double blurX, double blurY, double strength, int quality, bool inner,
                           bool knockout) {
    Color = color;
    BlurX = blurX;
    BlurY = blurY;
    Strength = strength;
    Quality = quality;
    Inner = inner;
    Knockout = knockout;
}

void BlurFilter::Construct(double blurX, double blurY, int quality) {
    BlurX = blurX;
    BlurY = blurY;
    Quality = quality;
}

void DropShadowFilter::Construct(double distance, double angle, QColor color, double blurX, double blurY,
                                 double strength, int quality) {
    Distance = distance;
    Angle = angle;
    Color = color;
    BlurX = blurX;
    BlurY = blurY;
    Strength = strength;
    Quality = quality;
}
