/** Returns a function that moves `count` parts with a few lines of code. Benchmarks compare the game with it. */
export function partsMovedByHand(count: number): (frame: number) => void {
  const places = new Float32Array(count * 6);
  return (frame) => {
    for (let i = 0; i < places.length; i += 6) {
      const turn = Math.sin(frame / 7 + i) * 0.4;
      places[i] = places[i + 3] = Math.cos(turn);
      places[i + 1] = Math.sin(turn);
      places[i + 2] = -places[i + 1];
      places[i + 4] = frame + i;
      places[i + 5] = Math.sin(frame / 5 + i) * 3;
    }
  };
}
