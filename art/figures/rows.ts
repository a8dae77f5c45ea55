const toValue = (word: string) => (Number.isNaN(Number(word)) ? word : Number(word));

/** Parses rows of values: "0 0, .2 -15 out" returns [[0, 0], [0.2, -15, 'out']]. */
export const rows = <Row>(text: string): Row[] =>
  text.split(',').map((row) => row.trim().split(/\s+/).map(toValue) as Row);
