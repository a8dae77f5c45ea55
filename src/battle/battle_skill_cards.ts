import type { LocalSkill } from '../army/local_skill';
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { sLocalBattleEvent } from './local_battle_event';

export interface LocalBattleSkillCard {
  skill: LocalSkill;
  /** Index of its slot. -1 while the card waits. */
  index: number;
  /** True when a neighbouring card has the same skill, so that the cards can be used. */
  active: boolean;
}

/** A row of skill cards that fills over time. Neighbouring cards of one skill can be used together. */
export class BattleSkillCards {
  /** The next card. */
  waiting?: LocalBattleSkillCard;
  /** Cards drawn in this battle. */
  drawn = 0;
  private slots = new Map<number, LocalBattleSkillCard>();
  private passed = 0;

  constructor(private readonly drawSkill: () => LocalSkill | undefined) {}

  get cards(): LocalBattleSkillCard[] {
    return [...this.slots.values()].sort((a, b) => a.index - b.index);
  }

  clear(): void {
    this.slots.clear();
    this.passed = 0;
    this.drawn = 0;
    this.draw();
  }

  /** With `twice`, which only the developers' panel sets, every card appears twice and can be used at once. */
  update(dt: number, getInterval: () => number, twice: boolean): void {
    this.passed += dt;
    // An interval is at least a second, so the attribute is not read earlier.
    if (this.passed <= 1) return;
    const interval = getInterval();
    if (this.passed <= interval) return;
    this.passed -= interval;
    if (this.waiting) {
      const { skill } = this.waiting;
      this.place(this.waiting);
      if (twice) this.place({ skill, index: -1, active: false });
    }
    this.draw();
    sGGame.emit(sLocalBattleEvent.randomSkillCard);
    this.arrange();
  }

  /** Removes the card and all neighbouring cards of the same skill. */
  use(card: LocalBattleSkillCard): void {
    const { cards } = this;
    let first = card.index;
    while (cards[first - 1]?.skill === card.skill) first--;
    for (let i = first; cards[i]?.skill === card.skill; i++) this.take(i);
    this.arrange();
  }

  remove(slot: number): void {
    this.take(slot);
    this.arrange();
  }

  private draw(): void {
    this.drawn++;
    const skill = this.drawSkill();
    if (skill) this.waiting = { skill, index: -1, active: false };
  }

  private place(card: LocalBattleSkillCard): void {
    let slot = 0;
    while (this.slots.has(slot)) slot++;
    if (slot >= GameDefine.battleSkillCardTotal) return;
    card.index = slot;
    this.slots.set(slot, card);
    sGGame.emit(sLocalBattleEvent.newSkillCard, card);
  }

  private take(slot: number): void {
    if (this.slots.delete(slot)) sGGame.emit(sLocalBattleEvent.removeSkillCard, slot);
  }

  /** Moves the cards together and marks groups of equal neighbours as active. */
  private arrange(): void {
    sGGame.emit(sLocalBattleEvent.resetActiveSkillCard);
    const { cards } = this;
    this.slots = new Map(cards.map((card, slot) => [slot, card]));
    cards.forEach((card, slot) => {
      const former = card.index;
      card.active = false;
      card.index = slot;
      if (former !== slot) sGGame.emit(sLocalBattleEvent.moveSkillCard, card, former);
    });
    let run = 0;
    for (let first = 0, end = 0; first < cards.length; first = end) {
      while (cards[end]?.skill === cards[first].skill) end++;
      if (end - first < GameDefine.battleSameCountForSkillToUse) continue;
      for (const card of cards.slice(first, end)) card.active = true;
      sGGame.emit(sLocalBattleEvent.activeSkillCard, first, end - first, ++run);
    }
  }
}
