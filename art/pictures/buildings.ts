import { building } from '../buildings/building';
import type { Pictures } from '../kit';

const pictures: Pictures = {};
for (let age = 1; age <= 8; age++) {
  const types = age === 1 ? 3 : age === 2 ? 6 : 9;
  for (let type = 1; type <= types; type++)
    for (let step = 0; step <= 6; step++) {
      // Buildings of age 1 have so few levels that they never use step 1.
      if (age === 1 && step === 1) continue;
      pictures[`images/building/building${type}/age${age}/building${step}`] = building(type, age, step);
    }
}
export default pictures;
