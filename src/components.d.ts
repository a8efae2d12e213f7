import type Navbar from '@/components/Navbar.vue'

declare module 'vue' {
  /** Registered at start-up for every screen. */
  export interface GlobalComponents {
    Navbar: typeof Navbar
  }
}
