/*
 * Maps each panel name to a function that imports the panel's module when it is called, so a
 * panel's code is loaded on demand; two of the names lead to the same Laundry module.
 */
import type { Panels } from '../registry';

export const panels = {
  KavraDishWasher: () => import('./KavraDishWasher'),
  KavraMicro: () => import('./KavraMicro'),
  KavraWashDai: () => import('./Laundry'),
  KavraDryer: () => import('./Laundry'),
  KavraFridge: () => import('./fridge/KavraFridge'),
  KavraFridgeDorvo: () => import('./fridge/KavraFridgeDorvo'),
  KavraFridgeDorvoDouble: () => import('./fridge/KavraFridgeDorvoDouble'),
  SiemensFridge: () => import('./fridge/SiemensFridge'),
  KavraFsr: () => import('./KavraFsr'),
  DreameS50Pro: () => import('./robot/DreameS50Pro'),
  KavraGasHeater: () => import('./KavraGasHeater'),
} satisfies Panels;
