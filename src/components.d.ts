import type Navbar from '@/components/Navbar.vue'
import type WatermarkEditor from '@/components/watermark/WatermarkEditor.vue'

declare module 'vue' {
  /** Registered at start-up for every screen. */
  export interface GlobalComponents {
    Navbar: typeof Navbar
    WatermarkEditor: typeof WatermarkEditor
  }
}
