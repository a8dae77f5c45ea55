export { interfacePictures, keepInterface, scenery } from './age_set';
export { badge } from './badge';
export {
  answering,
  type ButtonProps,
  button,
  type FaceButton,
  iconButton,
  type TouchableProps,
  thumb,
  touchable,
} from './button';
export { loadAnim, noticeAnim, popAnim, tipAnim } from './clips';
export { type CurrencyBar, type CurrencyBarProps, currencyBar } from './currency_bar';
export { fitRow } from './fit_row';
export { type ListProps, list } from './list';
export { type BarColor, type ButtonColor, look } from './look';
export { noThanks } from './no_thanks';
export { patch, picture } from './patch';
export { closeButton, fullScreen, type PopFrameOptions, popFrame } from './pop_frame';
export { type ProgressBarProps, progressBar } from './progress_bar';
export { RewardCell, type RewardLook, rewardCell } from './reward_cell';
export { emptyHint, sectionTitle } from './section';
export { spinner } from './spinner';
export { type Tab, type TabBarProps, tabBar } from './tab_bar';
export { plainText, type TextProps, text } from './text';
export { type ToggleProps, toggle } from './toggle';
export { wayIcon } from './way_icon';
