import type { ComponentType } from 'react';
import { onDemandTable } from '#/common/page/onDemand';
import type { PanelName } from '#/device/kinds';
import { panels as Appliance } from './Appliance';
import { panels as AudioVideo } from './AudioVideo';
import { panels as Bath } from './Bath';
import { panels as Bed } from './Bed';
import { panels as Camera } from './Camera';
import { panels as Curtain } from './Curtain';
import { panels as Climate } from './Climate';
import { panels as Light } from './Light';
import { panels as Music } from '../music/panels';
import { panels as Lock } from './Lock';
import { panels as Player } from './Player';
import { panels as Power } from './Power';
import { panels as Remote } from './Remote';
import { panels as Security } from './Security';
import { panels as Sensor } from './Sensor';
import { panels as Vehicle } from './Vehicle';
import { panels as WallPanel } from './WallPanel';
import { panels as Window } from './Window';

/**
 * What a family's `index.ts` exports: `{ DefaultPlug: () => import('./Plug') }`, by the names in the table of page types.
 * A panel takes no properties: it has its device from `usePageDevice()` of the page.
 */
export type Panels = Partial<AllPanels>;

type AllPanels = Record<PanelName, () => Promise<{ default: ComponentType }>>;

/** A family adds its line. This loads at the start, so an `index.ts` holds nothing but `import()`s. */
export const PanelRegistry = onDemandTable({
  ...Appliance,
  ...AudioVideo,
  ...Bath,
  ...Bed,
  ...Camera,
  ...Curtain,
  ...Climate,
  ...Light,
  ...Music,
  ...Lock,
  ...Player,
  ...Power,
  ...Remote,
  ...Security,
  ...Sensor,
  ...Vehicle,
  ...WallPanel,
  ...Window,
} satisfies AllPanels);
