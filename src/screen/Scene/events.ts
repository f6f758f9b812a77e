declare module '#/core/events/events' {
  interface BusEvents {
    /** The user has saved a scene. `isManual` when it runs by a tap. */
    scene_saved: { isManual: boolean };
  }
}

export {};
