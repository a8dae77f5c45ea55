import { type Curve, valueAt } from '../src/data/curve';

/** The day on which a good player should win a stage. He starts at noon and plays half an hour twice a day. */
const milestones: Curve = [
  [1, 0.5],
  [10, 0.51],
  [50, 2],
  [85, 4.5],
  [135, 9],
  [185, 15],
  [235, 21],
  [285, 33],
  [360, 62],
];

export const plannedDay = (stage: number): number => valueAt(milestones, stage);
