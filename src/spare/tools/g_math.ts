/** Cuts numbers to three decimals, downwards. */
export class GMath {
  fixNumber(value: number): number {
    return Math.floor(1000 * value) / 1000;
  }

  /** Changes and answers the vector. */
  fixVec2<T extends { x: number; y: number }>(vector: T): T {
    vector.x = this.fixNumber(vector.x);
    vector.y = this.fixNumber(vector.y);
    return vector;
  }
}

export const sGMath = new GMath();
