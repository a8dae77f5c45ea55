import { sAudioConfig } from '../data/audio_config';
import type { Figure } from '../engine/figure/figure';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { SpineController } from '../ui/widgets/spine_controller';

/**
 * Turns a card over; the better it is, the longer it makes the player wait. `turned` is called when its face comes up.
 * If it cannot be shown that is at once, so that what was won is seen in any case. Answers how to end it early.
 */
export function playCardFlip(spine: Figure, quality: number, owner: object, turned: () => void): () => void {
  const controller = sGNode.addUniqueComponent(spine.node, SpineController);
  let isOver = false;
  const finish = () => {
    if (isOver) return;
    isOver = true;
    controller.setCompleteListener();
    spine.node.active = false;
    turned();
  };
  controller.setCompleteListener(finish);
  // The light takes a better colour.
  for (const event of ['better1', 'better2']) {
    controller.setEvent(event, () => sGAudio.playEffect(sAudioConfig.config.summon));
  }
  const play = (loaded: Figure | null) => {
    const best = `animation${quality - 2}`;
    const name = spine.findAnimation(best) ? best : 'animation1';
    if (loaded && spine.setAnimation(0, name)) sGAudio.playEffect(sAudioConfig.config.flipCard);
    else finish();
  };
  sGNode.setSpine(spine, 'spine/effect/card_flip', undefined, undefined, play, owner);
  return finish;
}
