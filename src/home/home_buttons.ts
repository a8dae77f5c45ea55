import { fubenButton } from '../campaign/home_buttons';
import { nianButton } from '../events/home_buttons';
import { nhours2Button, nhoursButton, questButton, sfyyButton } from '../quests/home_buttons';
import { checkInButton, firstAdButton, storeButton, vipButton } from '../shop/home_buttons';
import { pataButton, seasonButton } from '../towers/home_buttons';
import { compensationButton } from './compensation_button';
import { doubleCollectButton } from './double_collect_button';
import type { HomeButton } from './home_button';

/** The buttons of the home page that features bring, in their order. Page and drawer leave no gaps. */
export const homeButtons: HomeButton[] = [
  storeButton,
  questButton,
  fubenButton,
  pataButton,
  checkInButton,
  vipButton,
  firstAdButton,
  // Comes and goes: here it moves neither the shop nor the gift.
  doubleCollectButton,
  nhoursButton,
  nhours2Button,
  sfyyButton,
  seasonButton,
  nianButton,
  compensationButton,
];
