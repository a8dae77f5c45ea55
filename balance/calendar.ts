import { type Curve, valueAt } from '../src/data/curve';

/** On which day the plain player shall win a stage. */
const milestones: Curve = [
  [1, 0.5],
  [10, 0.51],
  [50, 2],
  [85, 5],
  [135, 9],
  [185, 15],
  [235, 22],
  [285, 40],
  [360, 76],
];

export const plannedDay = (stage: number): number => valueAt(milestones, stage);
