import type { ComponentType } from 'react';
import { onDemandTable } from '#/common/page/onDemand';
import type { SectionName } from '#/device/kinds';
import { sections as Bed } from './Bed';
import { sections as Curtain } from './Curtain';
import { sections as Climate } from './Climate';
import { sections as Intercom } from './Intercom';
import { sections as Light } from './Light';
import { sections as Music } from './Music';
import { sections as Remote } from './Remote';
import { sections as Security } from './Security';
import { sections as Small } from './Small';

/**
 * What a family's `index.ts` exports: `{ Aircon: () => import('./Aircon') }`, by the `settings` names in the table of page types.
 * A section takes no properties: it has its device from `useSettings()`.
 */
export type Sections = Partial<AllSections>;

type AllSections = Record<SectionName | 'DsmLock' | 'SecurityConfig', () => Promise<{ default: ComponentType }>>;

/** A family adds its line. Every settings screen loads this, so an `index.ts` holds nothing but `import()`s. */
export const SettingsSectionRegistry = onDemandTable({
  ...Bed,
  ...Curtain,
  ...Climate,
  ...Intercom,
  ...Light,
  ...Music,
  ...Remote,
  ...Security,
  ...Small,
} satisfies AllSections);
