/*
 * Translates the stored style of a widget's background into values that the views can take: a
 * resize mode, a blur radius, an overlay colour and whether text must be white. The types are
 * derived from the hero widget's parameters, so a change to that model shows up here at compile
 * time.
 */
import type { ImageContentFit } from 'expo-image';
import type { WidgetOf } from '@/api/widgetModels';
import { withAlpha } from '@/ui/theme/colors';
import { hasWhiteText, readBackgroundColor } from '../../dashboardColors';

type HeroStyle = WidgetOf<'hero-widget'>['params']['style'];

export type Background = HeroStyle['background'];
export type ColorOverlay = HeroStyle['color_overlay'];
export type BackgroundBlur = HeroStyle['background_blur'];

/**
 * A scale_down picture is treated like cover: it fills the frame and is cropped.
 */
export const IMAGE_FIT_TO_RESIZE_MODE: Readonly<Record<Background['fit'], ImageContentFit>> = {
  contain: 'contain',
  cover: 'cover',
  fill: 'fill',
  scale_down: 'cover',
};

/** Whether the text on a background is white. */
export function getIsBackgroundDark({ type, color }: Background): boolean {
  // Stays undefined for a picture, even if a colour is stored beside it, so the text is dark
  // there.
  const ground = type === 'color' ? readBackgroundColor(color) : undefined;
  return ground !== undefined && hasWhiteText(ground);
}

/** The radius in pixels for each step of the stored value. */
const PIXELS_PER_BLUR = 5 / 3;

export function getBlurRadius(blur?: BackgroundBlur): number {
  // A missing or inactive blur gives 0, so callers can compare the result without a null check.
  return blur?.isActive ? Math.round(blur.value * PIXELS_PER_BLUR * 100) / 100 : 0;
}

export function transformColorOverlayToString({ color: { color }, opacity }: ColorOverlay): string {
  // The stored opacity is a percentage and withAlpha gets a fraction: 50 becomes 0.5. isActive is
  // not looked at, so the caller has to check it first.
  return color ? withAlpha(color, opacity / 100) : 'transparent';
}
