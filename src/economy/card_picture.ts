import type { OwnedCard } from '../army/owners';
import { GameDefine } from '../data/game_define';
import { type Content, type NodeProps, node, use } from '../engine/build';
import { Component } from '../engine/component';
import { Animation, type Clip, clips, type Label, type Sprite, sprite, track } from '../engine/components';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { look, plainText } from '../ui/kit';
import {
  cardAgeTags,
  showCardAge,
  showCardQuality,
  showCardStars,
  showCardType,
  showSharpPicture,
} from './card_look';
import { getQualityColor } from './reward_look';

const maxLevel = 7;
/** Node names of the type tags. */
export const cardTypeTags = Object.keys(GameDefine.uiTypeNodeNameDic);

interface ShowOptions {
  /** Uses the small picture, which is sharp enough for cards in a row. All small pictures are in only two files. */
  small?: boolean;
  /** Shows the card in colour even if the player doesn't have it. */
  colorful?: boolean;
}

/** Shows a card: its frame and picture, and the name, level, type and age if the layout has them. */
export class CardPicture extends Component {
  nameLabel?: Label;
  iconSprite!: Sprite;
  /** The level as a number. */
  starLabel?: Label;
  /** Contains "star1" to "star7", each with a child "star". */
  starRoot?: Node;
  qualityRoot!: Node;
  typeRoot?: Node;
  ageRoot?: Node;

  private shown?: [card: OwnedCard, options: ShowOptions];
  private isHidden = false;

  show(card: OwnedCard, options: ShowOptions = {}): void {
    const { small = false, colorful = false } = options;
    this.shown = [card, options];
    this.isHidden = false;
    const { entry } = card;
    const level = card.getLevel();
    if (this.nameLabel) {
      this.nameLabel.text = i18n.t(entry.name);
      this.nameLabel.node.color = getQualityColor(entry.quality);
    }
    if (this.starLabel) this.starLabel.text = String(level);
    if (small) sGNode.setSprite(this.iconSprite, card.icon, this);
    else showSharpPicture(this.iconSprite, card, this);
    this.iconSprite.grey = !level && !colorful;
    showCardStars(this.starRoot, level);
    showCardQuality(this.qualityRoot, entry.quality);
    showCardType(this.typeRoot, entry.type);
    showCardAge(this.ageRoot, entry.unlockAge);
  }

  /** Plays the animation of the star for a new level. */
  playStar(level: number): void {
    const star = this.starRoot?.getChildByName(`star${level}`);
    if (!star) return;
    if (!star.getComponent(Animation)) star.addComponent(clips(starDrop));
    sGNode.playAnimation(star);
  }

  /** Loads the pictures again, because hiding the card stops their loading. */
  override onEnable(): void {
    if (this.shown && this.isHidden) this.show(...this.shown);
  }

  override onDisable(): void {
    this.isHidden = true;
    sGNode.targetOff(this);
  }
}

export interface CardPictureProps extends Omit<NodeProps, 'color' | 'h'> {
  /** `cardHeight` gives the height for it. */
  w?: number;
  /** "row" shows one star for each level, "number" one star with the level as a number. */
  stars?: 'row' | 'number';
  /** Names of the type tags that the card can show. */
  types?: string[];
  age?: boolean;
  /** For small cards, on which a name wouldn't be readable. Shows the star in its place. */
  nameless?: boolean;
}

export const cardHeight = (w: number): number => w * 1.4;

/** Creates the picture of a card, the same on all screens. */
export function cardPicture(name: string, props: CardPictureProps = {}, ...content: Content[]): CardPicture {
  const { w = 160, stars, types, age = false, nameless = false, ...place } = props;
  const h = cardHeight(w);
  // Scale factor. The sizes and positions below are for a card of 200 x 280 units.
  const u = w / 200;
  const qualityRoot = node(
    'qualityRoot',
    {},
    [3, 4, 5].map((quality) =>
      sprite(`quality${quality - 2}`, `kit/card${quality}`, { w, h, active: false }),
    ),
  );
  const icon = sprite('icon', '', { y: 30 * u, w: 158 * u, h: 158 * u });
  const label = plainText('label_name', '', {
    y: -93 * u,
    w: 160 * u,
    h: 42 * u,
    size: Math.round(31 * u),
    color: look.white,
  });
  const number =
    stars === 'number'
      ? plainText('label_star', '', {
          y: 2 * u,
          size: Math.round((nameless ? 40 : 32) * u),
          color: look.white,
        })
      : undefined;
  const picture = use(CardPicture, {
    nameLabel: nameless ? undefined : label,
    iconSprite: icon,
    starLabel: number,
    qualityRoot,
    starRoot: stars === 'row' ? starRow(u) : undefined,
    typeRoot: types && tags('typeRoot', types, 'images/cards/type_', { x: 80 * u, y: 118 * u, w: 54 * u }),
    ageRoot: age ? tags('ageRoot', cardAgeTags, 'icon/', { x: -80 * u, y: 118 * u, w: 52 * u }) : undefined,
  });
  node(
    name,
    { ...place, w, h },
    picture,
    qualityRoot,
    icon,
    !nameless && label,
    picture.starRoot,
    number &&
      sprite(
        'level',
        'images/cards/star',
        nameless ? { y: -92 * u, w: 92 * u, h: 92 * u } : { x: -76 * u, y: 112 * u, w: 74 * u, h: 74 * u },
        number,
      ),
    picture.typeRoot,
    picture.ageRoot,
    content,
  );
  return picture;
}

/** Tags of which at most one is visible. */
function tags(
  name: string,
  names: string[],
  path: string,
  { w, ...place }: { x: number; y: number; w: number },
): Node {
  return node(
    name,
    place,
    names.map((each) => sprite(each, `${path}${each}`, { w, h: w * 1.06, active: false })),
  );
}

const starDrop: Clip = {
  name: 'star_drop',
  tracks: [
    track('star', 'scale', [0, 4.5, 'cubicIn'], [0.28, 0.7, 'backOut'], [0.6, 1]),
    track('star', 'angle', [0, -160, 'cubicIn'], [0.28, 0]),
  ],
};

function starRow(u: number): Node {
  const size = 30 * u;
  return node(
    'starRoot',
    { y: -61 * u },
    Array.from({ length: maxLevel }, (_, i) =>
      sprite(
        `star${i + 1}`,
        'images/cards/star_off',
        { x: (i - (maxLevel - 1) / 2) * 23 * u, w: size, h: size },
        sprite('star', 'images/cards/star', { w: size, h: size, active: false }),
      ),
    ),
  );
}
