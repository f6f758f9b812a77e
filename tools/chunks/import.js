// What `import()` becomes in the browser's export: it fetches the chunks that the plan gives the module, side by side.
const fetching = new Map();

function fetchOnce(address) {
  if (!fetching.has(address)) {
    const script = Object.assign(document.createElement('script'), { src: address });
    const arrival = new Promise((resolve, reject) => {
      script.onload = resolve;
      script.onerror = () => {
        fetching.delete(address);
        reject(new Error(`${address} could not be loaded.`));
      };
    });
    fetching.set(address, arrival);
    document.head.append(script);
  }
  return fetching.get(address);
}

module.exports = function importLazily(id) {
  const { folder, files, byModule } = globalThis.__chunks;
  return Promise.all((byModule[id] ?? []).map((index) => fetchOnce(folder + files[index]))).then(() => require.importAll(id));
};
