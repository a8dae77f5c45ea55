import { sAudioConfig } from '../../data/audio_config';
import { host } from '../../engine/host';
import { sGAudio } from '../../ui/g_audio';
import type { BattleField } from '../battle_field';

/** Effects of the skills and bullets that have no explosion of their own, by the name of their node. */
const marks: Record<string, [particle: string, scale: number]> = {
  battle_skill_arrow: ['battle_beam_hit', 1],
  skill_cannon: ['battle_missile_bomb', 0.9],
  skill_tank: ['battle_stone_bomb', 0.7],
  skill_tsunami: ['battle_stone_bomb', 0.7],
};
/** Hits within this distance and this many milliseconds share one effect. For the sound, only the time counts. */
const near = 45;
const together = 120;
/** Low, because one skill hits many times. */
const volume = 0.3;

/** Shows and plays the hits of the player's skills. */
export class SkillMarks {
  private last = { x: 0, time: 0 };
  private lastSound = 0;

  constructor(private readonly field: BattleField) {}

  readonly leave = (skill: string, x: number, y: number): void => {
    const time = host.now();
    if (time - this.lastSound >= together) {
      this.lastSound = time;
      sGAudio.playEffect(sAudioConfig.config.bomb, volume);
    }
    const mark = marks[skill];
    const { last } = this;
    if (!mark || (Math.abs(x - last.x) < near && time - last.time < together)) return;
    this.last = { x, time };
    const [particle, scale] = mark;
    this.field.createParticle(`prefabs/particle/${particle}`, x, y, 0, scale, {});
  };
}
