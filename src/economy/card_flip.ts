import type { OwnedCard } from '../army/owners';
import { sAudioConfig } from '../data/audio_config';
import type { Figure } from '../engine/figure/figure';
import { whenFetched } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { SpineController } from '../ui/widgets/spine_controller';

export const cardFlipFigure = 'spine/effect/card_flip';

/**
 * Turns a card over as soon as its picture is there; the better it is, the longer it makes the player wait. `turned` is
 * called when its face comes up.
 * If it cannot be shown that is at once, so that what was won is seen in any case. Answers how to end it early.
 */
export function playCardFlip(spine: Figure, card: OwnedCard, owner: object, turned: () => void): () => void {
  const { quality } = card.entry;
  const controller = sGNode.addUniqueComponent(spine.node, SpineController);
  let isOver = false;
  let isReady = false;
  let isHurried = false;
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
    if (!loaded || !spine.setAnimation(0, name)) {
      finish();
      return;
    }
    // Its back is shown meanwhile.
    spine.paused = true;
    const own = spine.data?.pictures.map(({ frame }) => frame) ?? [];
    whenFetched([card.bigIcon, `kit/card${quality}`, ...own], () => {
      isReady = true;
      if (isOver || !spine.isValid) return;
      spine.paused = false;
      if (isHurried) finish();
      else sGAudio.playEffect(sAudioConfig.config.flipCard);
    });
  };
  sGNode.setSpine(spine, cardFlipFigure, undefined, undefined, play, owner);
  return () => {
    isHurried = true;
    if (isReady) finish();
  };
}
