import { table } from '../../data/table';

/** Times in attack animations, in seconds. */
export const sActionConfig = table([
  {
    id: 10011,
    animation: 'attack_01',
    hitKeyFrameTimeArray: [0.231],
    recoverKeyFrameTime: 0.792,
    endKeyFrameTime: 0.792,
    attackEffectInTarget: false,
    attackEffectID: 18,
    hurtEffectID: 26,
  },
  {
    id: 10012,
    animation: 'attack_02',
    hitKeyFrameTimeArray: [0.297],
    recoverKeyFrameTime: 0.825,
    endKeyFrameTime: 0.825,
    attackEffectInTarget: false,
    attackEffectID: 19,
    hurtEffectID: 26,
  },
]);
