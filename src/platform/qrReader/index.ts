/** The texts of all QR codes in a picture on the phone. Fails when the file is no picture. */
export async function readCodes(uri: string): Promise<string[]> {
  const [{ loadImage }, { createBarcodeScanner }] = await Promise.all([
    import('react-native-nitro-image'),
    import('react-native-vision-camera-barcode-scanner'),
  ]);
  const image = await loadImage({ filePath: decodeURI(uri.replace(/^file:\/\//, '')) });
  const scanner = createBarcodeScanner({ barcodeFormats: ['qr-code'] });
  try {
    return (await scanner.scanCodesInImageAsync(image)).flatMap(({ rawValue }) => rawValue ?? []);
  } finally {
    image.dispose();
    scanner.dispose();
  }
}
