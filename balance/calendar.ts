import { type Curve, valueAt } from '../src/data/curve';

/** The day on which a good player should win a stage. He starts at noon and plays half an hour twice a day. */
const milestones: Curve = [
  [1, 0.5],
  [10, 0.51],
  [50, 1.5],
  [85, 3.5],
  [135, 6.8],
  [185, 9.5],
  [235, 14],
  [285, 19],
  [330, 25],
  [360, 34],
];

export const plannedDay = (stage: number): number => valueAt(milestones, stage);
