/** The library's own also makes ids out of names, for which it brings a digest. Nobody here asks for those. */
export default { v4: () => crypto.randomUUID() };
