/** Rounds numbers down to three decimals. */
export class GMath {
  fixNumber(value: number): number {
    return Math.floor(1000 * value) / 1000;
  }

  /** Changes the vector itself, and returns it. */
  fixVec2<T extends { x: number; y: number }>(vector: T): T {
    vector.x = this.fixNumber(vector.x);
    vector.y = this.fixNumber(vector.y);
    return vector;
  }
}

export const sGMath = new GMath();
