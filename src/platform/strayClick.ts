/** Only a browser takes the end of a drag for a click on what the mouse has held. Call it when the mouse is released. */
export const swallowClick = () => {};
