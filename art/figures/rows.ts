const toValue = (word: string) => (Number.isNaN(Number(word)) ? word : Number(word));

/** Rows of values as one writes them down: "0 0, .2 -15 out" is [[0, 0], [0.2, -15, 'out']]. */
export const rows = <Row>(text: string): Row[] =>
  text.split(',').map((row) => row.trim().split(/\s+/).map(toValue) as Row);
