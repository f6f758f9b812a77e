// One QR code of each kind that the app's scanner tells apart.
import type { FastifyInstance } from 'fastify';
import { inviteToGardenStudio } from '../homes/invitations';
import { fireplaceTraits } from '../outside/panels';
import type { Simulation } from '../simulation';
import { newSecret, type World } from '../world';
import { reject } from './call';

const codes = {
  webLogin: (origin: string) => `${origin}/appwap/scanAuthCode?code=${newSecret()}`,
  foreignPage: (origin: string) => `${origin}/outside/page?from=poster`,
  invitation: (_origin: string, world: World) => `vq://invite_family_member/${inviteToGardenStudio(world)}`,
  panelPreview: () => JSON.stringify({ panelId: fireplaceTraits.openPanelId, panelName: 'Fireplace' }),
  plainText: () => 'The spare key is with the neighbours.',
};

export type ScanCodeKind = keyof typeof codes;

export function serveScanCodes(app: FastifyInstance, { world }: Simulation) {
  app.post<{ Body: { kind?: string } | undefined }>('/operator/scanCode', ({ body, protocol, host }) => {
    const make = Object.entries(codes).find(([kind]) => kind === body?.kind)?.[1];
    return { code: make?.(`${protocol}://${host}`, world) ?? reject(`kind must be one of ${Object.keys(codes).join(', ')}.`) };
  });
}
