import { type Content, node } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { fullScreen, look, patch, text } from '.';

export interface ComingPageOptions {
  icon: string;
  /** Key of the page's name. */
  title: string;
  /** Key of one friendly line: what opens here, and when. */
  line: string;
  /** Colour of the sky. */
  color: number;
}

/** A page of the main view whose feature is still being built. */
export function comingPage(name: string, options: ComingPageOptions, ...content: Content[]): Node {
  const { icon, title, line, color } = options;
  return node(
    name,
    { w: 720, h: 1280 },
    fullScreen(),
    patch('sky', 'ui/white', { w: 720, h: 1280, color }, fullScreen()),
    sprite('rays', 'ui/rays', { y: 130, w: 1100, h: 1100, opacity: 50 }),
    sprite('shadow', 'kit/shadow', { y: -10, w: 240, h: 50 }),
    sprite('icon', icon, { y: 110, w: 230, h: 230 }),
    text('title', title, { y: -80, size: 60, color: look.white }),
    text('line', line, { y: -180, w: 560, h: 120, size: 32, lineHeight: 46, color: look.white }),
    ...content,
  );
}
