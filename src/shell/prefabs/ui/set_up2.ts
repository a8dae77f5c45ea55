/*
 * Builds the settings dialog: switches for music and sound, a toggle for personalized ads, and
 * buttons that lead to other pages. `SettingUI` receives the switches, the toggle and two of the
 * buttons. The remaining buttons carry their own handlers, which call the view or open another
 * dialog. The platform decides which buttons appear and how high the frame is.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { hostRuntimes } from '../../../platform/hosts/host_runtimes';
import { enumPlatformType, sThirdPlatformUtil } from '../../../platform/third_platform_util';
import { sGUI } from '../../../ui/g_ui';
import { button, patch, popFrame, text, toggle, touchable } from '../../../ui/kit';
import { SettingUI } from '../../setting_ui';

/** A switch for music or sound, with an icon and a name. */
function soundSwitch(name: string, icon: string, key: string, x: number) {
  // Both pictures lie at the same place, so only one of them should be active at a time.
  const on = sprite('opened', 'ui/toggle_on', { w: 116, h: 64, x: 50 });
  const off = sprite('closed', 'ui/toggle_off', { w: 116, h: 64, x: 50 });
  const button = touchable(
    name,
    { x, y: 218, w: 270, h: 130 },
    patch('sheet', 'ui/sheet', { w: 262, h: 124 }),
    sprite('icon', icon, { x: -78, y: 14, w: 64, h: 64 }),
    text('label', key, { x: -78, y: -38, size: 25 }),
    on,
    off,
  );
  // Returns the nodes of the two pictures, so that the view can switch them, but the button as a
  // component.
  return { button, on: on.node, off: off.node };
}

export default function setUp2(): Node {
  const music = soundSwitch('music', 'icon/music', 'ui.music', -138);
  const sound = soundSwitch('sound', 'icon/sound', 'ui.sound', 138);
  const ads = toggle('ad_personalized', { x: 200 });
  const wide = { w: 258, h: 84, size: 30, color: 'blue' } as const;
  // In a browser there is no page with terms, so the button for the privacy policy fills the row.
  const hasTerms = sThirdPlatformUtil.platform !== enumPlatformType.h5;
  // The later spread replaces values of `wide`. With terms, two buttons 258 wide stand at x -138
  // and 138 and reach from -267 to 267. Without them, this one alone is 534 wide and covers the
  // same range.
  const privacy = button('privacy', {
    ...wide,
    ...(hasTerms ? { x: -138 } : { w: 534 }),
    y: -64,
    text: 'ui.labelPreservation',
  });
  // Below the row at -260, in the part that the frame gains only when this button is active.
  const moreGame = button('more_game', { ...wide, y: -360, plain: '更多精彩', color: 'yellow' });
  // Only the Android host has this page.
  moreGame.node.active = !!hostRuntimes.androidActivity;
  const view = use(SettingUI, {
    musicSwitchButton: music.button,
    musicOpenedSprite: music.on,
    musicClosedSprite: music.off,
    soundSwitchButton: sound.button,
    soundOpenedSprite: sound.on,
    soundClosedSprite: sound.off,
    adPersonalizedToggle: ads,
    buttonPrivate: privacy,
    buttonMoreGame: moreGame,
  });
  // Returns a handler, so the dialog opens on the click and not while this view is built.
  const open = (path: string) => () => sGUI.openDialogUI(`prefabs/${path}`);
  // The height reads `moreGame.node.active`, so that flag must be set before this call. The frame
  // is 100 lower when the button is hidden.
  return popFrame(
    'set_up2',
    { title: 'ui.setUpBtName', h: moreGame.node.active ? 860 : 760 },
    view,
    music.button,
    sound.button,
    patch(
      'ads',
      'ui/sheet',
      { y: 70, w: 540, h: 130 },
      text('label', 'ui.adPersonalized', { x: -70, y: 24, w: 350, h: 40, size: 30, align: 'left' }),
      text('desc', 'ui.adPersonalizedDesc', {
        x: -57,
        y: -24,
        w: 376,
        h: 32,
        size: 22,
        align: 'left',
        color: 0x9b6a48,
      }),
      ads,
    ),
    node(
      'links',
      {},
      privacy,
      hasTerms &&
        button('agreement', {
          ...wide,
          x: 138,
          y: -64,
          text: 'ui.labelReading',
          // `SettingUI` doesn't receive this button, so the click has to be connected here.
          onClick: () => view.onClickButtonAgreement(),
        }),
      button('info', {
        ...wide,
        x: -138,
        y: -162,
        text: 'ui.labelInfo',
        // Connected here for the same reason as the agreement button.
        onClick: () => view.onClickButtonInfo(),
      }),
      button('language', {
        ...wide,
        x: 138,
        y: -162,
        text: 'ui.labelNowLanguageName',
        onClick: open('ui/language_pop'),
      }),
      button('statistics', {
        ...wide,
        y: -260,
        w: 534,
        text: 'ui.labelButtonBattleStatisticsName',
        onClick: open('ui/achievement_statistics_bottom'),
      }),
    ),
    moreGame,
  );
}
