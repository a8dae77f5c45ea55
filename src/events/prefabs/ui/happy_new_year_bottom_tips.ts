/*
 * Builds the dialog with the rules of the event from the shared one; title and rules are text
 * keys.
 */
import type { Node } from '../../../engine/node';
import { rulesDialog } from '../../../ui/rules_dialog';
import { newYearStyle } from '../../new_year_style';

export default function happyNewYearBottomTips(): Node {
  return rulesDialog('happy_new_year_bottom_tips', {
    title: 'ui.labelHappyNewYearTips1',
    ribbon: newYearStyle.ribbon,
    rules: 'ui.labelHappyNewYearTips2',
    h: 720,
  });
}
