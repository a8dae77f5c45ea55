import { type Content, use } from '../../engine/build';
import { type Props, type Sprite, sprite } from '../../engine/components';
import { frames } from '../../engine/frames';
import { AgeSprite, getUIAge } from '../age_sprite';
import { keepPictures } from '../fetch_pictures';

const colors = ['green', 'yellow', 'blue', 'red', 'grey'];
const files = [
  ...['panel', 'ornament_top', 'ornament_corner', 'ribbon', 'section_wing', 'close', 'tip', 'notice'],
  ...['sheet', 'sheet_chosen', 'sheet_done', 'well', 'board', 'drawer', 'chip', 'tab_bar', 'bar_back'],
  ...['tab_on', 'tab_off', 'round_blue', 'round_yellow', ...colors.map((color) => `button_${color}`)],
];
const signs = ['tab_home', 'tab_world', 'tab_pull', 'tab_cards', 'tab_arena'];

/** What the ages have of their own, as the first two have it: so it looks before there is a game. */
const firstSet = new Set([...files.map((file) => `ui/${file}`), ...signs.map((file) => `icon/${file}`)]);

/** Whether a picture of the kit looks different in other ages. */
export const changesWithAge = (picture: string): boolean => firstSet.has(picture);

/** Lets a picture of the kit wear the player's age whenever it comes to be seen. */
export class WearsAge extends AgeSprite {
  /** What it looks like in the first two ages. */
  first = '';

  protected override pathOf(_path: string, uiAge: number): string {
    return pictureIn(uiAge, this.first);
  }

  /** What stands on it is seen all the time: until the picture has come, the first one stands in, which is kept. */
  protected override change(sprite: Sprite, path: string): void {
    sprite.standIn = changesWithAge(this.first) && frames.find(this.first) ? this.first : '';
    sprite.frame = path;
  }
}

/** A part of a place that each age builds anew. Of all its pictures only that of the player's age is fetched. */
export const scenery = (name: string, first: string, props: Props<Sprite>, ...content: Content[]): Sprite =>
  sprite(name, '', props, use(WearsAge, { first }), content);

/** What an age adds to the edges of its panels. */
export const ornament = (name: 'ornament_top' | 'ornament_corner', props: Props<Sprite>): Sprite =>
  sprite(name, '', props, use(WearsAge, { first: `ui/${name}` }));

/** An age takes what it has not of its own from the first ones. */
function pictureIn(uiAge: number, first: string): string {
  const own = `images/main/age/age${uiAge}/${first.split('/').at(-1)}`;
  return [own, first].find((path) => frames.find(path)) ?? '';
}

/** What an age has of its own. */
export const interfacePictures = (age: number): string[] =>
  [...firstSet]
    .map((picture) => pictureIn(getUIAge(age), picture))
    .filter((picture) => !firstSet.has(picture));

/** Fetches the interface of an age, and keeps it through battles: a victory is not to open without its frame. */
export const keepInterface = (age: number): void => keepPictures(interfacePictures(age));
