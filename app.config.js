// Adds to app.json. Expo has one `baseUrl` for all platforms, so only the browser's builds name one.
module.exports = ({ config }) => ({ ...config, experiments: { ...config.experiments, baseUrl: process.env.WEB_BASE } });
