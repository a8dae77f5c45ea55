/*
 * Builds a gift button for the drawer and hands it to `HomeMan103ButtonUI`, which becomes the
 * view.
 */
import { use } from '../engine/build';
import { iconButton } from '../ui/kit';
import type { HomeButton } from './home_button';
import { HomeMan103ButtonUI } from './home_man103_button_ui';

export const compensationButton: HomeButton = {
  make() {
    const drawer = iconButton('button_bc', 'icon/gift', { text: 'ui.labelBcButtonName' });
    return { view: use(HomeMan103ButtonUI, { button: drawer }), drawer };
  },
};
