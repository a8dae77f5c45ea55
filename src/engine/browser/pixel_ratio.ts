/**
 * Pixels of the screen per CSS pixel. `limit` is their largest number on a page of normal size. A phone that shows the "desktop
 * site" shrinks a wide page to its screen, which `devicePixelRatio` doesn't include.
 */
export function pixelRatio(limit = Infinity): number {
  const { devicePixelRatio, visualViewport } = window;
  // The scale is above 1 when the player has zoomed in.
  return Math.min(devicePixelRatio || 1, limit) * Math.min(visualViewport?.scale || 1, 1);
}
