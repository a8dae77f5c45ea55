import { sAudioConfig } from '../data/audio_config';
import type { Figure } from '../engine/figure/figure';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { SpineController } from '../ui/widgets/spine_controller';

/**
 * Turns a card over. `turned` is called when its face comes up, `done` when the movement is over. If it cannot be
 * shown both are called at once, so that what was won is seen in any case.
 */
export function playCardFlip(spine: Figure, owner: object, turned: () => void, done: () => void): void {
  const controller = sGNode.addUniqueComponent(spine.node, SpineController);
  const finish = () => {
    controller.setCompleteListener();
    spine.node.active = false;
    turned();
    done();
  };
  controller.setEvent('end', turned);
  controller.setCompleteListener(finish);
  const play = (loaded: Figure | null) => {
    const name = spine.findAnimation('animation1') ? 'animation1' : 'open';
    if (loaded && spine.setAnimation(0, name)) sGAudio.playEffect(sAudioConfig.config.flipCard);
    else finish();
  };
  sGNode.setSpine(spine, 'spine/effect/card_flip', undefined, undefined, play, owner);
}
