import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import type { Component } from '../../../engine/component';
import { type Button, clips, figure, type Label, playing, sprite, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  badge,
  fullScreen,
  iconButton,
  look,
  patch,
  plainText,
  progressBar,
  text,
  touchable,
} from '../../../ui/kit';
import { AgeBackground } from '../../age_background';
import { AgeInfoButtonRoot } from '../../age_info_button_root';
import { AgeSprite } from '../../age_sprite';
import { DoubleCollectButtonRoot } from '../../double_collect_button_root';
import { floating, panelClips } from '../../home_clips';
import { HomeMan103ButtonUI } from '../../home_man103_button_ui';
import { MainHomeFunctionUI } from '../../main_home_function_ui';
import { MainHomeUI } from '../../main_home_ui';
import { TechAirDropButtonRoot } from '../../tech_air_drop_button_root';

/** Lets the guide find a part of the page. */
type Register = <T extends Node | Component>(made: T) => T;

/** The first page of the main view: the player's home. */
export default function mapHomeBottom(): Node {
  const root = node('map_home_bottom', { w: 720, h: 1280 }, fullScreen());
  const register: Register = (made) => {
    nameForGuide(root, made);
    return made;
  };
  for (const part of [
    node('map', { w: 720, h: 1280 }, fullScreen(), use(MainHomeUI)),
    foreground(),
    currencies(register),
    register(ageButton()),
    airDrop(),
    functions(register),
    compensation(),
  ]) {
    root.addChild(part);
  }
  return root;
}

/** Leaves and flowers near the eye, rising behind the tabs. */
function foreground(): Node {
  const picture = sprite('picture', 'images/age/age1/front', { w: 960, h: 190 }, use(AgeBackground));
  return node('front', { w: 960, h: 190 }, use(Widget, { bottom: 78, horizontalCenter: 0 }), picture);
}

/** Building points and action points, along the upper edge. */
function currencies(register: Register): Node {
  const made = currencyCounters(
    'currencies',
    ['buildingUpgradePoint', 'actionPoint'],
    { refill: true, z: 10 },
    use(Widget, { top: 20, left: 13 }),
  );
  register(made.getChildByName('currency_building')!);
  return made;
}

/** The age: emblem, progress, and what the player's people are worth. */
function ageButton(): Node {
  const w = 470;
  const light = figure('light', { x: 62 - w / 2, scale: 0.42 });
  const icon = sprite('icon', 'images/sd_icon/sd_icon1', { x: 62 - w / 2, w: 112, h: 112 });
  const name = plainText('label_name', '', { x: -38, y: 30, w: 134, h: 40, size: 32, color: look.white });
  const progress = plainText('label_progress', '', { w: 150, h: 30, size: 24, color: look.white });
  const bar = progressBar('progressBar', { x: 130, y: 30, w: 182, h: 36 }, progress);
  const speed = plainText('label_speed', '0', { x: 40, y: -22, w: 74, h: 32, size: 26, color: look.gold });
  const score = plainText('label_score', '0', { x: 186, y: -22, w: 74, h: 32, size: 26, color: look.gold });
  const caption = { y: -22, h: 28, size: 22, color: look.white } as const;
  const made = touchable(
    'age_botton',
    { w, h: 118 },
    use(Widget, { top: 96, left: 12 }),
    patch('back', 'images/main/age/age1/panel', { x: 28, w: w - 56, h: 104 }, use(AgeSprite)),
    light,
    icon,
    name,
    bar,
    text('caption_speed', 'ui.labelMeiMiaoCCname', { ...caption, x: -51, w: 102 }),
    speed,
    text('caption_score', 'ui.labelZdlName', { ...caption, x: 112, w: 72 }),
    score,
    badge('reddot', { x: w / 2 - 14, y: 44 }),
  );
  made.node.addComponent(
    use(AgeInfoButtonRoot, {
      button: made,
      progressBar: bar,
      iconSprite: icon,
      nameLabel: name,
      totalCollectPerSecondLabel: speed,
      battleScoreLabel: score,
      animSpine: light,
      progressLabel: progress,
    }),
  );
  return made.node;
}

function airDrop(): Node {
  const time = plainText('label_time', '', { y: -56, size: 26, color: look.white });
  const made = touchable(
    'button_airdrop',
    { w: 116, h: 130 },
    node('swing', {}, playing(floating), sprite('icon', 'icon/airdrop', { w: 116, h: 116 })),
    time,
  );
  return node(
    'airdrop_root',
    { w: 116, h: 130 },
    use(Widget, { top: 100, right: 84 }),
    use(TechAirDropButtonRoot, { button: made, remainTime: time }),
    made,
  );
}

/** Slides in from the right edge; later features put their buttons here. */
function functions(register: Register): Node {
  const arrow = register(
    touchable(
      'button_arrow',
      { x: 320, w: 72, h: 78 },
      patch('back', 'ui/round_blue', { w: 72, h: 75 }),
      sprite('icon', 'ui/arrow', { w: 36, h: 44, scale: [-1, 1] }),
      badge('reddot', { x: 28, y: 28 }),
    ),
  );
  const remaining = plainText('label_time', '', { y: -26, size: 24, color: look.gold });
  const running = iconButton('blessing', 'icon/clock', { x: 312, y: -62, w: 56, h: 56 }, remaining);
  const panel = patch(
    'panel',
    'ui/tip',
    { x: 760, w: 560, h: 112, opacity: 0 },
    doubleCollect(register, running, remaining),
  );
  const addition = node('addition', { w: 10, h: 10 });
  const anim = clips(...panelClips);
  const root = node('function_root', { w: 720, h: 120 }, anim, panel, arrow, addition);
  return node(
    'functions',
    { w: 720, h: 120 },
    use(Widget, { top: 94, horizontalCenter: 0 }),
    use(MainHomeFunctionUI, {
      anim,
      root,
      button: arrow,
      closeNode: arrow.node,
      openNode: panel.node,
      additionNode: addition,
    }),
    root,
    running,
  );
}

/** `running` counts the blessing down; it stands outside, where the player always sees it. */
function doubleCollect(register: Register, running: Button, remaining: Label): Node {
  const offer = register(
    iconButton('button_doubleCollect', 'icon/clock', {
      w: 84,
      h: 84,
      text: 'ui.labelFunctionButtonDoubleCollect',
    }),
  );
  return node(
    'double_collect_root',
    { x: -210, y: 8 },
    use(DoubleCollectButtonRoot, {
      button: offer,
      hasBuffTipButton: running,
      hasBuffNode: running.node,
      remainTimeLabel: remaining,
    }),
    node('button_root', {}, offer),
  );
}

function compensation(): Node {
  const button = iconButton('button_bc', 'icon/gift', { text: 'ui.labelBcButtonName', active: false });
  return node('bc_root', {}, use(HomeMan103ButtonUI, { button }), button);
}
