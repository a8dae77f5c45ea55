import { type Content, use } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';
import { frames } from '../../engine/frames';
import { AgeSprite, getUIAge } from '../age_sprite';
import { keepPictures } from '../fetch_pictures';

const colors = ['green', 'yellow', 'blue', 'red', 'grey'];
const files = [
  ...['panel', 'ornament_top', 'ornament_corner', 'ribbon', 'section_wing', 'close', 'tip', 'notice'],
  ...['sheet', 'sheet_chosen', 'sheet_done', 'well', 'board', 'drawer', 'chip', 'tab_bar', 'bar_back'],
  ...[
    'plate',
    'tab_on',
    'tab_off',
    'round_blue',
    'round_yellow',
    ...colors.map((color) => `button_${color}`),
  ],
];
const signs = ['tab_home', 'tab_world', 'tab_pull', 'tab_cards', 'tab_arena'];

/** The interface pictures that change with the age, in the version of the first two ages. */
const firstSet = new Set([...files.map((file) => `ui/${file}`), ...signs.map((file) => `icon/${file}`)]);

/** Whether a picture of the interface changes with the age. */
export const changesWithAge = (picture: string): boolean => firstSet.has(picture);

/** Shows the version of an interface picture that belongs to the player's age. */
export class WearsAge extends AgeSprite {
  /** Path of the version for the first two ages. */
  first = '';

  protected override pathOf(_path: string, uiAge: number): string {
    return pictureIn(uiAge, this.first);
  }

  /** Shows the first version, which is usually loaded, until the right one is loaded. Nodes on it stay visible. */
  protected override change(sprite: Sprite, path: string): void {
    sprite.standIn = changesWithAge(this.first) && frames.find(this.first) ? this.first : '';
    sprite.frame = path;
  }
}

/** A part of the scenery that looks different in each age. Only the picture of the player's age is loaded. */
export const scenery = (name: string, first: string, props: Props<Sprite>, ...content: Content[]): Sprite =>
  sprite(name, '', props, use(WearsAge, { first }), content);

/** Decoration at the edges of panels, different in each age. */
export const ornament = (name: 'ornament_top' | 'ornament_corner', props: Props<Sprite>): Sprite =>
  sprite(name, '', props, use(WearsAge, { first: `ui/${name}` }));

/** Path of the picture for an age. Without an own version, the first one is used. */
function pictureIn(uiAge: number, first: string): string {
  const own = `images/main/age/age${uiAge}/${first.split('/').at(-1)}`;
  return [own, first].find((path) => frames.find(path)) ?? '';
}

/** The interface pictures that belong only to this age. */
export const interfacePictures = (age: number): string[] =>
  [...firstSet]
    .map((picture) => pictureIn(getUIAge(age), picture))
    .filter((picture) => !firstSet.has(picture));

/** Loads the interface pictures of an age and keeps them during battles, so that the result dialog opens complete. */
export const keepInterface = (age: number): void => keepPictures(interfacePictures(age));
