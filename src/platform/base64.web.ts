export const base64Of = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(typeof reader.result === 'string' ? reader.result.slice(reader.result.lastIndexOf(',') + 1) : '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
