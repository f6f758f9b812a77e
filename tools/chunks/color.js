/** The stack asks a whole library of colours for a black shadow, and for whether a card is transparent. */
export default (color) => ({
  alpha: (opacity) => (opacity === undefined ? Number(color !== 'transparent') : `rgba(0, 0, 0, ${opacity})`),
});
