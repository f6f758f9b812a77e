const channel = (deviceSerial: string, cameraNo: number, cameraName: string) => ({ deviceSerial, cameraNo, cameraName, cameraCover: '' });

/** What the camera cloud's native library lists for any developer account. */
export const developerDevices = [
  { category: 'IPC', deviceType: 'C6', status: 1, cameraInfoList: [channel('D100', 1, 'Porch camera')] },
  { category: 'NVR', deviceType: 'X5', status: 1, cameraInfoList: [channel('D200', 1, 'Yard left'), channel('D200', 2, 'Yard right')] },
  { category: 'Alarm', deviceType: 'A1', status: 1, cameraInfoList: [] },
];
