import PdfWorker from 'pdfjs-dist/legacy/build/pdf.worker.mjs?worker'

/** Reads the documents. It takes its time to start: it does so while the rest of the library and the document arrive. */
export const worker = new PdfWorker()
