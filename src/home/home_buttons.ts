import { fubenButton } from '../campaign/home_buttons';
import { nianButton } from '../events/home_buttons';
import { nhours2Button, nhoursButton, questButton, sfyyButton } from '../quests/home_buttons';
import { checkInButton, firstAdButton, storeButton, vipButton } from '../shop/home_buttons';
import { pataButton, seasonButton } from '../towers/home_buttons';
import { compensationButton } from './compensation_button';
import { doubleCollectButton } from './double_collect_button';
import type { HomeButton } from './home_button';

/** The features' buttons on the home page, in this order. Hidden buttons leave no gaps. */
export const homeButtons: HomeButton[] = [
  storeButton,
  questButton,
  fubenButton,
  pataButton,
  checkInButton,
  vipButton,
  firstAdButton,
  // Often appears and disappears, which only moves the buttons after it.
  doubleCollectButton,
  nhoursButton,
  nhours2Button,
  sfyyButton,
  seasonButton,
  nianButton,
  compensationButton,
];
