// `layout.ts` reaches Yoga's setters and constants by names that it builds from style props, which the package's own types don't allow.
declare module 'yoga-layout' {
  type Size = { width: number; height: number };

  export type Node = Record<`set${string}`, (...values: unknown[]) => void> & {
    setMeasureFunc(measure: (availableWidth: number) => Size): void;
    insertChild(child: Node, index: number): void;
    calculateLayout(width: number, height: number): void;
    getComputedLayout(): Size & { left: number; top: number };
    freeRecursive(): void;
  };
  type Config = { setErrata(errata: number | undefined): void; setPointScaleFactor(pixels: number): void };

  const Yoga: Record<`${string}_${string}`, number> & { Config: { create(): Config }; Node: { create(config: Config): Node } };
  export default Yoga;
}
