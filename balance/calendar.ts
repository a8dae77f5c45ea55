import { type Curve, valueAt } from '../src/data/curve';

/** On which day somebody who plays well for half an hour twice a day shall win a stage. He begins at noon. */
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
