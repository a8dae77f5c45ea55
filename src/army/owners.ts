import { LocalModule } from '../framework/local_module';
import type { AttributeSystem } from './attribute_system';

/**
 * What an army needs of the features that own cards, skins and talents. The owning model extends the class here instead
 * of `LocalModule`, and is found by it: `getModule(CardOwner)`.
 */

/** The part of a card's row that is read outside the cards. */
export interface CardEntry {
  id: number;
  name: string;
  desc: string;
  icon: string;
  bigIcon: string;
  /** 3, 4 or 5. */
  quality: number;
  type: string;
  /** 100 is never reached by advancing an age. */
  unlockAge: number;
  /** Given instead of a card that the player already has. */
  cardToFragments: number;
  attributeType1: string;
  attributePos1: string;
  attributeType2?: string;
  attributePos2?: string;
}

export interface OwnedCard {
  readonly entry: CardEntry;
  readonly record: { equiped: boolean };
  /** The soldier's picture when it is a soldier's card. */
  readonly icon: string;
  readonly bigIcon: string;
  isSoldierCard: boolean;
  soldier?: unknown;
  /** 0 when the player does not have it. */
  getLevel(): number;
  isActive(): boolean;
  isLevelFull(): boolean;
  isLevelFullWithLevel(level: number): boolean;
  getLevelAttributeValue1(level: number): number;
  getLevelAttributeValue2(level: number): number;
}

export abstract class CardOwner extends LocalModule {
  /** The player's card for every id of the card table, owned or not. */
  abstract getCard(id: number): OwnedCard | undefined;
  /** Answers 1 and does nothing when the player already has it. */
  abstract addCard(id: number): number;
  abstract addCardFragment(id: number, count: number): void;
  /** Quality 0 is any. */
  abstract randomCard(quality: number): { id: number } | undefined;
  abstract randomMaxAgeCard(quality: number): { id: number } | undefined;
  /** Among the player's own cards; 0 is any. */
  abstract randomCardFragment(quality?: number, age?: number): { id: number } | undefined;
  abstract isCanRandomCardFragment(quality: number, age: number): boolean;
}

export interface WornSkin {
  readonly entry: { id: number; avatar: number; icon: string; bigIcon: string; skillID?: number[] };
}

export abstract class SkinOwner extends LocalModule {
  abstract getActiveSkinBySoldierID(soldierID: number): WornSkin | undefined;
  /** Lets its soldier wear a skin; 0, or why that cannot be. */
  abstract activeSkin(id: number): number;
}

/** Talents of the single-hero tower's hero. */
export abstract class TalentOwner extends LocalModule {
  abstract getMaxHPAdd(): number;
  abstract getAttackAdd(): number;
}

/** The player's own attributes; `LocalAttribute` has them. */
export abstract class PlayerAttributes extends LocalModule {
  abstract attributeSystem: AttributeSystem;
}
