import { sGViewModel } from '../framework/g_view_model';
import type { HomeButton } from '../home/home_button';
import { VMCheckIn } from './vm_check_in';
import { VMStore } from './vm_store';
import { VMVIP } from './vm_vip';

const vip = () => sGViewModel.getModule(VMVIP);
const checkIn = () => sGViewModel.getModule(VMCheckIn);
const store = () => sGViewModel.getModule(VMStore);

export const vipButton: HomeButton = {
  canShow: () => vip().canShowButton(),
  hasWork: () => vip().canShowButton() && vip().hasVIPReddot(),
};

/** The present for the first film. */
export const firstAdButton: HomeButton = {
  canShow: () => vip().canShowFirstAdButton(),
};

export const checkInButton: HomeButton = {
  canShow: () => checkIn().canShowButton(),
  hasWork: () => checkIn().canShowButton() && checkIn().hasAnythingToDo(),
};

export const storeButton: HomeButton = {
  canShow: () => store().canShowButton(),
  hasWork: () => store().canShowButton() && store().checkAnyThingToDo() === 0,
};
