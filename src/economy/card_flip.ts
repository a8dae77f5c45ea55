import type { OwnedCard } from '../army/owners';
import { sAudioConfig } from '../data/audio_config';
import type { Figure } from '../engine/figure/figure';
import { whenFetched } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { SpineController } from '../ui/widgets/spine_controller';

export const cardFlipFigure = 'spine/effect/card_flip';

/**
 * Turns a card over when its pictures are loaded. Better cards take longer. Calls `turned` when the front becomes
 * visible, or immediately if the animation can't be played. Returns a function that ends the animation early.
 */
export function playCardFlip(spine: Figure, card: OwnedCard, owner: object, turned: () => void): () => void {
  const { quality } = card.entry;
  const controller = sGNode.addUniqueComponent(spine.node, SpineController);
  let isOver = false;
  let isReady = false;
  let isSkipped = false;
  const finish = () => {
    if (isOver) return;
    isOver = true;
    controller.setCompleteListener();
    spine.node.active = false;
    turned();
  };
  controller.setCompleteListener(finish);
  // The light changes to the colour of a better quality.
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
    // Shows the card's back until the pictures are loaded.
    spine.paused = true;
    const own = spine.data?.pictures.map(({ frame }) => frame) ?? [];
    whenFetched([card.bigIcon, `kit/card${quality}`, ...own], () => {
      isReady = true;
      if (isOver || !spine.isValid) return;
      spine.paused = false;
      if (isSkipped) finish();
      else sGAudio.playEffect(sAudioConfig.config.flipCard);
    });
  };
  sGNode.setSpine(spine, cardFlipFigure, undefined, undefined, play, owner);
  return () => {
    isSkipped = true;
    if (isReady) finish();
  };
}
