/*
 * Builds the login screen as a node tree and returns its root. The buttons and the version label
 * are created first, because they go both into the `LaunchLoginUI` component and into the tree.
 * That component gets the references, and its code decides what they do.
 */
import { node, use } from '../../../../engine/build';
import { type Clip, playing, track, Widget } from '../../../../engine/components';
import type { Node } from '../../../../engine/node';
import { LaunchLoginUI } from '../../../../net/launch_login_ui';
import { button, fullScreen, look, patch, plainText, text, touchable } from '../../../../ui/kit';
import { healthNotice } from '../../../health_notice';

/**
 * Opacity goes from 255 down to 110 at 0.8 s and back to 255 at 1.6 s. The first and last values
 * must stay equal, or the text would jump at each repeat.
 */
const pulse: Clip = {
  name: 'pulse',
  loop: true,
  duration: 1.6,
  tracks: [track('', 'opacity', [0, 255, 'sineInOut'], [0.8, 110, 'sineInOut'], [1.6, 255])],
};

export default function launchLogin(): Node {
  const start = button('login', { y: 94, w: 340, h: 116, text: 'ui.labelButtonStartGameName', size: 48 });
  const startNew = button('new', { y: 206, w: 220, h: 76, plain: '新游戏', color: 'blue' });
  const version = plainText('version', '', { y: 600, size: 22, color: look.white });
  // Created before the tree, because the click handler of `age_rating` below calls it.
  const view = use(LaunchLoginUI, {
    loginButton: start,
    newButton: startNew,
    versionLabel: version,
  });
  return node(
    'launch_login',
    { w: 720, h: 1280 },
    fullScreen(),
    view,
    version,
    touchable(
      'age_rating',
      { w: 110, h: 120, onClick: () => view.onSuitableAgeButton() },
      use(Widget, { right: 14, verticalCenter: 60 }),
      patch('plate', 'ui/button_green', { w: 108, h: 112 }),
      plainText('age', '8+', { y: 16, size: 42, color: look.white }),
      text('name', 'ui.labelFcnBt', { y: -28, w: 84, h: 28, size: 22, color: look.white }),
    ),
    node(
      'foot',
      { w: 640, h: 290 },
      use(Widget, { bottom: 16, horizontalCenter: 0 }),
      text('soon', 'ui.loginSoon', { y: 70, size: 36, color: look.white }, playing(pulse)),
      start,
      startNew,
      healthNotice({ y: -60 }),
    ),
  );
}
