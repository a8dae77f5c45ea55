import type { AudioId } from '../../data/audio_config';
import { type Content, node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { BlockInput, type Button, clips, Widget } from '../../engine/components';
import type { Node } from '../../engine/node';
import { UIController } from '../ui_controller';
import { ornament } from './age_set';
import { type TouchableProps, touchable } from './button';
import { popAnim } from './clips';
import { look } from './look';
import { patch, picture } from './patch';
import { plainText, type TextProps, text } from './text';

export interface PopFrameOptions {
  /** Text key of the title. */
  title?: string;
  /** A title that code sets, instead of a key. The label's path is "root/ribbon/title". */
  plainTitle?: string;
  /** Replaces the ribbon of the player's age, for festivals. */
  ribbon?: { picture: string; outline: number };
  w?: number;
  h?: number;
  /** Distance of the panel's middle above the middle of the screen. */
  y?: number;
  /** Whether there is a close button. Default: true. */
  close?: boolean;
  /** Sound of the close button. Default: "buttonClose". */
  closeSound?: AudioId;
  /** Whether a tap beside the panel closes it. Default: the value of `close`. */
  shadeCloses?: boolean;
  /** "bare" has no panel: the content is directly on the dark background, for example for rewards. */
  look?: 'panel' | 'bare';
  /** Opacity of the dark background, 0 to 255. Use a higher value for a bare pop-up above another one. */
  shade?: number;
}

/**
 * The frame of a pop-up. It darkens and blocks the screen, and has the opening animation and the close button.
 *
 *     popFrame('set_up2', { title: 'ui.settings', h: 600 },
 *       use(SettingUI, { musicToggle }),
 *       musicToggle,
 *     )
 *
 * Components created with `use` are added to the pop-up's own node. Everything else is added to the panel "root", whose
 * origin is its middle.
 */
export function popFrame(name: string, options: PopFrameOptions, ...content: Content[]): Node {
  const { w = 640, h = 760, y = 0, close = true, shade: opacity = 175, title, plainTitle } = options;
  const sound = options.closeSound ?? 'buttonClose';
  const controller = use(UIController);
  const closeUI = (): void => controller.onButtonCloseUI();
  const parts = (content.flat(9) as Content[]).filter(Boolean);
  const isOwn = (part: Content) => part instanceof Component && !part.node;

  const shade = patch('shade', 'ui/white', { w: 720, h: 1280, color: 0x1c0d26, opacity }, fullScreen());
  if (options.shadeCloses ?? close) shade.node.on('touch-end', () => controller.onTouchBeside());
  const hasTitle = title !== undefined || plainTitle !== undefined;
  const furniture = [
    options.look !== 'bare' && ornaments(w, h, y, hasTitle),
    ...parts.filter((part) => !isOwn(part)),
    hasTitle && ribbon(options, w, h),
    close && closeButton({ x: w / 2 - 26, y: h / 2 - 24, z: 30, sound, onClick: closeUI }),
  ];
  const panel =
    options.look === 'bare'
      ? node('root', { w, h, y }, ...furniture)
      : // Blocks taps on the panel, which would close the pop-up.
        patch('root', 'ui/panel', { w, h, y }, use(BlockInput), ...furniture);

  return node(
    name,
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    clips(popAnim(opacity)),
    controller,
    parts.filter(isOwn),
    shade,
    panel,
  );
}

/** On wider panels, the lower ornaments move inwards, or they would be cut off on a phone. */
const widest = 640;

/**
 * The ornaments at the panel's edges. Their size doesn't depend on the panel. The upper one is on the ribbon or, without
 * one, on the panel's edge. It moves down if there is little room above the panel.
 */
function ornaments(width: number, height: number, middle: number, hasRibbon: boolean): Content[] {
  const side = Math.max(0, width - widest) / 2 - 60;
  return [
    ornament('ornament_top', {
      y: Math.max(height / 2 - 60, Math.min(height / 2 - (hasRibbon ? 10 : 36), 495 - middle)),
      w: 380,
      h: 380,
    }),
    ornament('ornament_corner', { w: 120, h: 120, pin: { left: side, bottom: -60 } }),
    ornament('ornament_corner', { w: 120, h: 120, scale: [-1, 1], pin: { right: side, bottom: -60 } }),
  ];
}

/** Stretches a node over its whole parent. */
export const fullScreen = (): Widget => use(Widget, { top: 0, bottom: 0, left: 0, right: 0 });

export function closeButton(props: TouchableProps): Button {
  return touchable(
    'close',
    { w: 88, h: 92, sound: 'buttonClose', ...props },
    picture('icon', 'ui/close', { w: 76, h: 80 }),
  );
}

function ribbon(options: PopFrameOptions, w: number, h: number): Node {
  const { title, plainTitle = '', ribbon: feast } = options;
  const width = Math.min(w - 110, 520);
  const style: TextProps = {
    y: 4,
    w: width - 170,
    h: 60,
    size: 44,
    color: look.white,
    outline: feast?.outline ?? 'ribbon',
  };
  return patch(
    'ribbon',
    feast?.picture ?? 'ui/ribbon',
    { y: h / 2 - 10, w: width, h: 100, z: 20 },
    title === undefined ? plainText('title', plainTitle, style) : text('title', title, style),
  ).node;
}
