/*
 * Asks for a guide's ID and hands the number to `VMGuide`, which starts that guide as a test.
 */
import { sGViewModel } from '../framework/g_view_model';
import { VMGuide } from '../guide/vm_guide';
import { askNumber } from './ask_number';
import { DeveloperButton } from './developer_button';

/** Starts a guide. */
export class TestButtonUI4 extends DeveloperButton {
  protected clicked(): void {
    askNumber('Input GuideID', (id) => sGViewModel.getModule(VMGuide).testGuide(id));
  }
}
