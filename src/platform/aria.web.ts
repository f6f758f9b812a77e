// A browser knows roles and states itself.
export {};
