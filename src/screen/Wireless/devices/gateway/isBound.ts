import type { SubGateway } from '#/service/host';

export const isBound = ({ selected }: SubGateway) => selected === 1;
