import type { SubGateway } from '#/service/host';

/** The service writes the mark as a number, a text or a flag. */
export const isBound = ({ selected }: SubGateway) => Number(selected) === 1;
